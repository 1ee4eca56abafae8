namespace Linxi.Host;

/// <summary>A touch or mouse press on an element, from down to release.</summary>
sealed class Press(Element target, Vector2 start)
{
    const float MaxClickDistance = 10, DoubleClickSeconds = 0.3f;

    static (Element? Target, double When) lastClick;

    readonly Listeners listeners = Listeners.Of(target);
    readonly Vector2 start = start;
    Vector2 reportedPosition = start;
    bool wasDragged;

    public Element Target => target;
    public Vector2 Position { get; private set; } = start;

    public void Begin() => listeners.Press(true);

    public void MoveTo(Vector2 position)
    {
        Position = position;
        wasDragged |= Vector2.Distance(start, position) > MaxClickDistance;
    }

    public void ReportDrag()
    {
        if (Position == reportedPosition) return;
        listeners.Drag(Position - reportedPosition);
        reportedPosition = Position;
    }

    public void End(bool mayClick)
    {
        ReportDrag();
        listeners.Press(false);
        if (!mayClick || wasDragged || target is Control { Usable: false } || WidgetInput.HitTest(Position) != target) return;

        listeners.Click();
        bool isSecond = lastClick.Target == target && Time.Real - lastClick.When <= DoubleClickSeconds;
        lastClick = (isSecond ? null : target, Time.Real);
        if (isSecond) listeners.DoubleClick();
    }
}
