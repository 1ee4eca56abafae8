/*
 * Walks the objects below a canvas and lists their active elements from back to front. Gather
 * rebuilds everything: CollectBelow records entries in tree order with sort keys, and the sorted
 * copy serves both drawing and HitTest. The lists are reused, so a returned span is valid only
 * until the next Gather.
 */
using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>The elements of a canvas in drawing order, each with the alpha and clip rectangle of its panels.</summary>
sealed class ElementStack
{
    readonly List<Entry> entries = [];
    readonly List<Entry> sorted = [];
    /// <summary>
    /// Tuples compare from left to right. The entry index comes last and is unique, so equal depths
    /// keep the tree order although Sort isn't stable.
    /// </summary>
    readonly List<(int PanelDepth, int Panel, int Depth, int Entry)> order = [];
    Matrix4x4 worldToCanvas;
    int panels;

    /// <summary>The clip rectangle is in canvas space.</summary>
    public readonly record struct Entry(Element Element, Matrix4x4 ToCanvas, float Alpha, Rect Clip)
    {
        public Vector2 Center => Vector2.Transform(Element.Rect.Center, ToCanvas);

        public bool Covers(Vector2 point) =>
            Clip.Contains(point) && Matrix4x4.Invert(ToCanvas, out var toElement)
            && Element.Rect.Contains(Vector2.Transform(point, toElement));
    }

    readonly record struct PanelState(int Depth, int Panel, float Alpha, Rect Clip);

    public ReadOnlySpan<Entry> Entries => CollectionsMarshal.AsSpan(sorted);

    public ReadOnlySpan<Entry> Gather(Canvas canvas)
    {
        entries.Clear();
        sorted.Clear();
        order.Clear();
        panels = 0;
        // A canvas that is scaled to zero has no inverse and gathers nothing.
        if (Matrix4x4.Invert(canvas.Owner.WorldMatrix, out worldToCanvas))
            CollectBelow(canvas.Owner, new PanelState(0, 0, 1, Rect.Infinite));
        order.Sort();
        foreach (var key in order)
            sorted.Add(entries[key.Entry]);
        return Entries;
    }

    /// <summary>The topmost element that takes input at a point, as last gathered.</summary>
    public Element? HitTest(Vector2 point)
    {
        var all = Entries;
        // Backwards, because the last one drawn is on top.
        for (int i = all.Length - 1; i >= 0; i--)
            if (all[i].Element.TakesInput && all[i].Covers(point)) return all[i].Element;
        return null;
    }

    void CollectBelow(SceneObject node, PanelState state)
    {
        if (node.Get<Panel>() is { On: true } panel)
        {
            var clip = panel.Clips ? state.Clip.Within(panel.ClipRect.Transformed(node.WorldMatrix * worldToCanvas)) : state.Clip;
            // Depths add up: a panel of depth 2 inside one of depth 3 sorts at 5. The running
            // number keeps the elements of panels with equal depth from mixing. The state is a
            // copy, so siblings of this object are unaffected.
            state = new PanelState(state.Depth + panel.Depth, ++panels, state.Alpha * panel.Alpha, clip);
        }

        for (int i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not Element { On: true } element) continue;
            order.Add((state.Depth, state.Panel, element.Depth, entries.Count));
            entries.Add(new Entry(element, node.WorldMatrix * worldToCanvas, state.Alpha, state.Clip));
        }

        // An object with its own canvas is left out with all its children.
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i] is { Active: true } child && child.Get<Canvas>() == null) CollectBelow(child, state);
    }
}
