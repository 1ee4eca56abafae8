namespace Linxi.Game;

/// <summary>An icon that flies to the goal's counter and increments it on arrival.</summary>
public abstract class GoalMark : HudPopUp
{
    protected static readonly Vector2 Start = new(0, 175);

    public TweenPosition posTweener;
    public TweenScale scaleTweener;

    string countedEvent = "";

    public void HideEnd()
    {
        GameMenu.INSTANCE?.gameInfomation.AddCount(countedEvent);
        Owner.Destroy();
    }

    /// <summary>Sends a mark to the counter. Returns false if the event doesn't count for the mission's goal.</summary>
    protected static bool Send(string template, Vector2 position, string eventName, string typeName)
    {
        if (GameMenu.INSTANCE?.gameInfomation is not { } goal || !goal.Counts(eventName, typeName)) return false;
        if (Open<GoalMark>(template, position) is { } mark) mark.countedEvent = eventName;
        else goal.AddCount(eventName);
        return true;
    }

    protected override void Hide()
    {
        posTweener.from = Owner.LocalPosition;
        posTweener.to = Owner.Parent!.ToLocal(GameMenu.INSTANCE!.gameInfomation.CounterPosition);
        posTweener.onFinished = _ => HideEnd();
        posTweener.Play(true);
        scaleTweener.Play(true);
    }
}
