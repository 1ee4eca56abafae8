/*
 * Lists the running elements below a canvas, each with the alpha and clip window it inherits from
 * the panels around it. Gather walks the tree into entries, sorts small keys in order, then copies
 * the entries into sorted, from which Entries and At read. The lists are reused, so a returned
 * span holds only until the next Gather.
 */
using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>The running elements of a canvas from the bottom to the top, each with what its panels make of it.</summary>
sealed class ElementStack
{
    readonly List<Entry> entries = [];
    readonly List<Entry> sorted = [];
    /// <summary>
    /// Tuples compare from left to right. The entry's index comes last and is unique, so equal
    /// depths keep the order of the walk although List.Sort is not stable.
    /// </summary>
    readonly List<(int PanelDepth, int Panel, int Depth, int Entry)> order = [];
    Matrix4x4 worldToCanvas;
    int panels;

    /// <summary>The clip window is in the canvas's space, to which the matrix leads.</summary>
    public readonly record struct Entry(Element Element, Matrix4x4 ToCanvas, float Alpha, Area Clip)
    {
        public Vector2 Center => Vector2.Transform(Element.Area.Center, ToCanvas);

        /// <summary>
        /// The point is taken back into the element's space, so turned and scaled elements are hit
        /// by their true shape. A matrix without an inverse, as from a scale of 0, covers nothing.
        /// </summary>
        public bool Covers(Vector2 point) =>
            Clip.Contains(point) && Matrix4x4.Invert(ToCanvas, out var toElement)
            && Element.Area.Contains(Vector2.Transform(point, toElement));
    }

    readonly record struct Scope(int Depth, int Panel, float Alpha, Area Clip);

    public ReadOnlySpan<Entry> Entries => CollectionsMarshal.AsSpan(sorted);

    public ReadOnlySpan<Entry> Gather(Canvas canvas)
    {
        entries.Clear();
        sorted.Clear();
        order.Clear();
        panels = 0;
        if (Matrix4x4.Invert(canvas.Owner.WorldMatrix, out worldToCanvas))
            Visit(canvas.Owner, new Scope(0, 0, 1, Area.Everything));
        order.Sort();
        foreach (var place in order)
            sorted.Add(entries[place.Entry]);
        return Entries;
    }

    /// <summary>The topmost element that takes input there, as last gathered.</summary>
    public Element? At(Vector2 point)
    {
        var all = Entries;
        for (int i = all.Length - 1; i >= 0; i--)
            if (all[i].Element.TakesInput && all[i].Covers(point)) return all[i].Element;
        return null;
    }

    void Visit(SceneObject node, Scope scope)
    {
        if (node.Get<Panel>() is { On: true } panel)
        {
            var clip = panel.Clips ? scope.Clip.Within(panel.Window.Transformed(node.WorldMatrix * worldToCanvas)) : scope.Clip;
            // A panel of depth 2 and alpha 0.5 inside one of depth 10 and alpha 0.5 gives 12 and
            // 0.25. Panels are numbered as they are met, so at equal depth an inner one lies over
            // the outer one's elements.
            scope = new Scope(scope.Depth + panel.Depth, ++panels, scope.Alpha * panel.Alpha, clip);
        }

        for (int i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not Element { On: true } element) continue;
            order.Add((scope.Depth, scope.Panel, element.Depth, entries.Count));
            entries.Add(new Entry(element, node.WorldMatrix * worldToCanvas, scope.Alpha, scope.Clip));
        }

        // A nested canvas is left out with all below it.
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i] is { Active: true } child && child.Get<Canvas>() == null) Visit(child, scope);
    }
}
