/*
 * Finds faults in the layout of the topmost screen by comparing the rectangles of its labels and
 * controls. Visible collects them, On brings their corners into the space of the camera's canvas,
 * and Problems yields one sentence for each fault. ByArrows sends real arrow keys through Focus to
 * learn which controls can be reached, so a check moves the focus for a while and then puts it
 * back.
 */
using System.Text.RegularExpressions;

namespace Linxi.Game.Tests;

/// <summary>Finds what would look wrong on the topmost screen, by the geometry of its widgets.</summary>
static partial class LayoutCheck
{
    /// <summary>
    /// Tolerance is used both ways: it widens the window and the plates and shrinks two rectangles
    /// before they are tested for overlap, so a slight touch isn't reported.
    /// </summary>
    const float SmallestText = 13, Tolerance = 2;

    sealed record Item(Element Element, Rect Rect)
    {
        /// <summary>
        /// Drops the first two parts of the path to keep messages short: "a/b/c/d" becomes "c/d".
        /// </summary>
        public string Name => Element.Owner.Path.Split('/', 3)[^1];
        /// <summary>
        /// A label lies on its own button by design, so an overlap between an object and one below
        /// it is no fault.
        /// </summary>
        public bool IsRelatedTo(Item other) =>
            Element.Owner.IsAtOrBelow(other.Element.Owner) || other.Element.Owner.IsAtOrBelow(Element.Owner);
    }

    [GeneratedRegex(@"[\u4e00-\u9fff]")]
    private static partial Regex Chinese { get; }

    /// <summary>
    /// The sentences are produced while the caller enumerates, so the screen must stay open until
    /// the last one has been read.
    /// </summary>
    public static IEnumerable<string> Problems()
    {
        var items = Visible();
        var window = Rect.Around(Vector2.Zero, UICamera.Size).Grown(Tolerance);
        foreach (var item in items)
        {
            // What lies in a draggable list may be scrolled out of the window.
            if (!IsInList(item) && !Contains(window, item.Rect)) yield return $"{item.Name} is outside the window";
            if (item.Element is not Label label) continue;
            if (label.Shown == "") yield return $"{item.Name} has no text";
            // The size after shrinking counts: a label of size 22 that is shrunk by half has 11
            // and is reported.
            if (label.Size * label.ShrinkFactor < SmallestText) yield return $"{item.Name} is too small: \"{label.Shown}\"";
            // The names on the language page may be in Chinese also when the game is in English.
            bool isLanguageName = label.Owner.GetAbove<MenuSettingsLanguageItem>() != null;
            if (Profile.Language == "English" && !isLanguageName && Chinese.IsMatch(label.Shown))
                yield return $"{item.Name} is Chinese: \"{label.Shown}\"";
            // The label must also overlap the plate, so one that stands wholly beside its control
            // is not reported.
            if (item.Element.Owner.Parent?.Get<Control>() is { } plate && !Contains(On(plate).Grown(Tolerance), item.Rect)
                && item.Rect.Overlaps(On(plate))) yield return $"{item.Name} is wider than its plate: \"{label.Shown}\"";
        }
        var usable = items.Select(item => item.Element).OfType<Control>().Where(control => control.Usable);
        foreach (var control in usable.Except(ByArrows()))
            yield return $"{control.Owner.Name} cannot be reached by the arrow keys";
        for (int i = 0; i < items.Count; i++)
            for (int j = i + 1; j < items.Count; j++)
                if (!items[i].IsRelatedTo(items[j]) && items[i].Rect.Grown(-Tolerance).Overlaps(items[j].Rect.Grown(-Tolerance)))
                    yield return $"{items[i].Name} overlaps {items[j].Name}";
    }

    /// <summary>The controls to which the arrow keys lead from the one that has the focus, or else from the first.</summary>
    static HashSet<Control> ByArrows()
    {
        // Without a focus, Down is sent to get one. If there is still none, the set is empty and
        // each usable control is reported.
        if (Focus.Current == null) Focus.HandleKey(Key.Down);
        if (Focus.Current is not { } first) return [];
        HashSet<Control> reached = [first];
        var next = new Queue<Control>(reached);
        while (next.TryDequeue(out var control))
            foreach (var key in new[] { Key.Left, Key.Right, Key.Up, Key.Down })
            {
                // The key before has moved the focus, so it is set back for each direction.
                // Controls already reached are not queued again, which ends the search.
                Focus.Current = control;
                Focus.HandleKey(key);
                if (reached.Add(Focus.Current)) next.Enqueue(Focus.Current);
            }
        Focus.Current = first;
        return reached;
    }

    /// <summary>Labels and controls of the topmost screen that a player can see.</summary>
    static List<Item> Visible()
    {
        // The last camera that takes input is the topmost. Under a popup the page is left out,
        // since the popup covers it on purpose.
        var camera = UICamera.Showing.Last(camera => camera.TakesInput);
        var top = camera.Owner.Get<Menu>()?.Top;
        var root = top is MenuPopup ? top.Owner : camera.Owner;
        return [.. root.GetAllBelow<Element>()
            .Where(element => element is Label { Alpha: > 0 } or Control && element.IsRunning)
            .Where(element => element.Owner.ActiveInScene && !IsEmptyNumber(element))
            .Select(element => new Item(element, On(element)))];
    }

    // A price or an amount that a row doesn't have.
    static bool IsEmptyNumber(Element element) => element is Label { Word: "", Text: "" };

    static bool IsInList(Item item) => item.Element.Owner.GetAbove<DraggablePanel>() != null;

    /// <summary>
    /// Both corners go through world space, so widgets with different parents and scales can be
    /// compared.
    /// </summary>
    static Rect On(Element element)
    {
        var canvas = element.Owner.GetAbove<UICamera>()!.Owner;
        Vector2 Corner(Vector2 point) => canvas.ToLocal(element.Owner.ToWorld(new Vector3(point, 0))).AsVector2();
        return new(Corner(element.Rect.Min), Corner(element.Rect.Max));
    }

    /// <summary>
    /// A negative value shrinks: by -2, a rectangle of 100 by 20 becomes 96 by 16.
    /// </summary>
    static Rect Grown(this Rect rect, float by) => new(rect.Min - new Vector2(by), rect.Max + new Vector2(by));

    static bool Contains(Rect outer, Rect inner) => outer.Contains(inner.Min) && outer.Contains(inner.Max);
}
