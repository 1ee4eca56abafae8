/*
 * Checks the topmost screen and yields one line of text for each fault. Problems collects the
 * visible labels and controls, and tests each for its place, text, size and language. It then
 * checks the sprites, walks the screen with the arrow keys, and compares the items in pairs. All
 * rectangles are first brought into the space of the UI camera, so that widgets from different
 * parents can be compared.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Linxi.Game.Tests;

/// <summary>Finds what would look wrong on the topmost screen, by the geometry of its widgets.</summary>
static partial class LayoutCheck
{
    /// <summary>
    /// Both are in the units of the UI camera's space.
    /// </summary>
    const float SmallestText = 13, Tolerance = 2;

    /// <summary>Panels below this alpha show what rushes past, and nothing to be read.</summary>
    const float LeastAlpha = 0.4f;

    /// <param name="Seen">The part of the rectangle that lists don't clip.</param>
    sealed record Item(Element Element, Rect Rect, Rect Seen)
    {
        /// <summary>
        /// Drops the first two steps of the path: "a/b/c/d" becomes "c/d".
        /// </summary>
        public string Name => Element.Owner.Path.Split('/', 3)[^1];
        public bool IsRelatedTo(Item other) =>
            Element.Owner.IsAtOrBelow(other.Element.Owner) || other.Element.Owner.IsAtOrBelow(Element.Owner);
    }

    /// <summary>
    /// Matches ideographs only, so Chinese punctuation alone isn't reported.
    /// </summary>
    [GeneratedRegex(@"[\u4e00-\u9fff]")]
    private static partial Regex Chinese { get; }

    /// <summary>
    /// Finds a placeholder of one digit that was never filled: "{0}" matches, "{10}" doesn't.
    /// </summary>
    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Unfilled { get; }

    static Rect Window => Rect.Around(Vector2.Zero, UICamera.Size);

    /// <summary>
    /// Runs lazily, as the caller enumerates, and moves the focus on the way, so the screen must
    /// not change before the last result is read.
    /// </summary>
    public static IEnumerable<string> Problems()
    {
        var items = Visible();
        var window = Window.Grown(Tolerance);
        foreach (var item in items)
        {
            // An item that a list clips may reach beyond the window, as it can be scrolled into
            // view.
            if (!IsInList(item) && !Contains(window, item.Rect)) yield return $"{item.Name} is outside the window";
            if (item.Element is not Label label) continue;
            foreach (string missing in MissingIn(label))
                yield return $"{item.Name} {missing}: \"{label.Shown}\"";
            // Judges the size after shrinking: a label of size 20 with a factor of 0.6 is drawn at
            // 12 and is reported.
            if (label.Size * label.ShrinkFactor < SmallestText) yield return $"{item.Name} is too small: \"{label.Shown}\"";
            bool isLanguageName = label.Owner.GetAbove<MenuSettingsLanguageItem>() != null;
            if (Profile.Language == "English" && !isLanguageName && Chinese.IsMatch(label.Shown))
                yield return $"{item.Name} is Chinese: \"{label.Shown}\"";
            // Looks only at labels that touch the control right above them; a caption placed
            // wholly beside its control is left alone.
            if (item.Element.Owner.Parent?.Get<Control>() is { } plate && !Contains(On(plate).Grown(Tolerance), item.Rect)
                && item.Rect.Overlaps(On(plate))) yield return $"{item.Name} is wider than its plate: \"{label.Shown}\"";
        }
        foreach (var sprite in Top()?.GetAllBelow<Sprite>() ?? [])
            if (sprite.Owner.ActiveInScene && sprite.Alpha > 0 && sprite.ValidationError is { } error)
                yield return $"{sprite.Owner.Path}: {error}";
        // A control counts only if its centre is in view.
        var usable = items.Where(item => item.Seen.Contains(item.Rect.Center)).Select(item => item.Element)
            .OfType<Control>().Where(control => control.Usable);
        foreach (var control in usable.Except(ByArrows()))
            yield return $"{control.Owner.Name} cannot be reached by the arrow keys";
        // A stamp is meant to lie on what was taken.
        items.RemoveAll(item => item.Element.Owner.GetAbove<RewardStamp>() != null);
        // Compares each pair once. Both rectangles lose 2 units on every side, so an overlap of 3
        // units passes and one of 5 is reported. A widget may lie on its own ancestor.
        for (int i = 0; i < items.Count; i++)
            for (int j = i + 1; j < items.Count; j++)
                if (!items[i].IsRelatedTo(items[j]) && items[i].Seen.Grown(-Tolerance).Overlaps(items[j].Seen.Grown(-Tolerance)))
                    yield return $"{items[i].Name} overlaps {items[j].Name}";
    }

    static IEnumerable<string> MissingIn(Label label)
    {
        if (label.Shown == "") yield return "has no text";
        if (Unfilled.IsMatch(label.Shown)) yield return "has an empty place";
        foreach (var glyph in label.Layout.Glyphs.ToArray())
        {
            // An icon within the text is looked up in the atlas, while glyph index 0 is what a
            // font gives for a character it lacks.
            if (glyph.Icon is { } icon && Atlas.Interface!.MissingSpriteError(icon) is { } error) yield return error;
            if (glyph is { Icon: null, Source.Index: 0 } && !Rune.IsWhiteSpace(glyph.Character))
                yield return $"has no glyph for '{glyph.Character}'";
        }
    }

    /// <summary>The controls to which the arrow keys lead from the one that has the focus, or else from the first.</summary>
    static HashSet<Control> ByArrows()
    {
        // With no focus yet, a press of Down is used to obtain one; if that fails, nothing counts
        // as reachable.
        if (Focus.Current == null) Focus.HandleKey(Key.Down);
        if (Focus.Current is not { } first) return [];
        HashSet<Control> reached = [first];
        var next = new Queue<Control>(reached);
        while (next.TryDequeue(out var control))
            foreach (var key in new[] { Key.Left, Key.Right, Key.Up, Key.Down })
            {
                // The search goes breadth first. Each key moves the focus, so it is put back on
                // the control before the next key, and the control is scrolled into view.
                Focus.Current = control;
                control.Owner.GetAbove<DraggablePanel>()?.Reveal(control);
                Focus.HandleKey(key);
                if (reached.Add(Focus.Current)) next.Enqueue(Focus.Current);
            }
        // Restores the focus, so that the check leaves it where the walk began.
        Focus.Current = first;
        return reached;
    }

    /// <summary>The topmost screen, or null while the menu is locked.</summary>
    static SceneObject? Top()
    {
        // Takes the last showing camera that accepts input. An open popup is checked alone,
        // without the screen beneath it.
        if (UICamera.Showing.LastOrDefault(camera => camera.TakesInput) is not { } camera) return null;
        return camera.Owner.Get<Menu>()?.Top is MenuPopup popup ? popup.Owner : camera.Owner;
    }

    /// <summary>Labels and controls of the topmost screen that a player can see.</summary>
    static List<Item> Visible()
    {
        // An empty rectangle is kept although nothing of it is seen, so that a label without text
        // can still be reported. One that has a size but is wholly clipped is dropped.
        return [.. (Top()?.GetAllBelow<Element>() ?? [])
            .Where(element => element is Label { Alpha: > 0 } or Control && element.IsRunning)
            .Where(element => element.Owner.ActiveInScene && !IsEmptyNumber(element))
            .Where(element => element.Owner.GetAbove<Panel>() is not { Alpha: < LeastAlpha })
            .Select(element => new Item(element, On(element), Seen(element)))
            .Where(item => item.Rect.IsEmpty || !item.Seen.IsEmpty)];
    }

    // A row may have no price or amount, but a button without a picture needs its caption.
    static bool IsEmptyNumber(Element element) => element is Label { Word: "", Text: "" } label
        && !(label.Owner.Parent!.Get<Button>()?.Label == label
            && label.Owner.Parent.Children.All(part => part.Name is "face" or "frame" or "label"));

    /// <summary>
    /// Any clipping makes the two differ, even if only an edge is cut.
    /// </summary>
    static bool IsInList(Item item) => item.Seen != item.Rect;

    /// <summary>
    /// Climbs from the element to the root and cuts the rectangle at each clipping panel, so nested
    /// lists all take their share.
    /// </summary>
    static Rect Seen(Element element)
    {
        var rect = On(element);
        for (var above = element.Owner; above != null; above = above.Parent)
        {
            if (above.Get<Panel>() is { Clips: true } panel) rect = rect.Within(On(above, panel.ClipRect));
            // A strip may be as long as it likes.
            if (above.Get<TabStrip>() != null) rect = rect.Within(Window);
        }
        return rect;
    }

    static Rect On(Element element) => On(element.Owner, element.Rect);

    static Rect On(SceneObject space, Rect rect)
    {
        // Needs a UI camera at or above the object.
        var canvas = space.GetAbove<UICamera>()!.Owner;
        Vector2 Corner(Vector2 point) => canvas.ToLocal(space.ToWorld(new Vector3(point, 0))).AsVector2();
        return new(Corner(rect.Min), Corner(rect.Max));
    }

    static Rect Grown(this Rect rect, float by) => new(rect.Min - new Vector2(by), rect.Max + new Vector2(by));

    /// <summary>
    /// Testing two opposite corners is enough, since the rectangles are parallel to the axes.
    /// </summary>
    static bool Contains(Rect outer, Rect inner) => outer.Contains(inner.Min) && outer.Contains(inner.Max);
}
