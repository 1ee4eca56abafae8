/*
 * Follows one press through Begin, any number of MoveTo and ReportDrag, and a single End. The
 * listeners are chosen at the start and kept, so a control that becomes unusable meanwhile still
 * gets its release.
 */
namespace Linxi.Host;

/// <summary>One finger or mouse button from its going down on an element to its release.</summary>
sealed class Press(Element target, Vector2 start)
{
    const float ClickReach = 10, DoubleClickSeconds = 0.3f;

    static (Element? Target, double When) lastClick;

    readonly Listeners listeners = Listeners.Of(target);
    readonly Vector2 start = start;
    Vector2 reported = start;
    bool strayed;

    public Element Target => target;
    public Vector2 Place { get; private set; } = start;

    public void Begin() => listeners.Press(true);

    public void MoveTo(Vector2 place)
    {
        Place = place;
        // Once set it stays, so coming back to the start doesn't make a click.
        strayed |= Vector2.Distance(start, place) > ClickReach;
    }

    public void ReportDrag()
    {
        if (Place == reported) return;
        listeners.Drag(Place - reported);
        reported = Place;
    }

    public void End(bool mayClick)
    {
        // Movement not yet reported must reach the listeners while they still hold the press.
        ReportDrag();
        listeners.Press(false);
        if (!mayClick || strayed || target is Control { Usable: false } || WidgetInput.At(Place) != target) return;

        listeners.Click();
        bool isSecond = lastClick.Target == target && Time.Real - lastClick.When <= DoubleClickSeconds;
        // A second click clears the memory, so three quick clicks make one double click, not two.
        lastClick = (isSecond ? null : target, Time.Real);
        if (isSecond) listeners.DoubleClick();
    }
}
