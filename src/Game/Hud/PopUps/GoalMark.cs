namespace Linxi.Game;

/// <summary>A mark that flies to the goal line, and counts there when it lands.</summary>
public abstract class GoalMark : HudPopUp
{
    public TweenPosition posTweener;
    public TweenScale scaleTweener;

    string counts = "";

    public void HideEnd()
    {
        GameMenu.INSTANCE?.gameInfomation.AddCount(counts);
        Owner.Destroy();
    }

    /// <summary>False when the mission's goal has no use for the deed.</summary>
    protected static bool Send(string template, string deed, string typeName)
    {
        if (GameMenu.INSTANCE?.gameInfomation is not { } goal || !goal.Counts(deed, typeName)) return false;
        if (Open<GoalMark>(template, new(0, 175)) is { } mark) mark.counts = deed;
        else goal.AddCount(deed);
        return true;
    }

    protected override void Hide()
    {
        posTweener.from = Owner.LocalPosition;
        posTweener.to = new Vector3(-InterfaceCamera.Width * Rng.Looks.Range(0.8f, 1.2f) / 3, InterfaceCamera.Height * 4 / 9, 0);
        posTweener.onFinished = _ => HideEnd();
        posTweener.Play(true);
        scaleTweener.Play(true);
    }
}
