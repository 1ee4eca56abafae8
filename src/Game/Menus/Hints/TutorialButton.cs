namespace Linxi.Game;

/// <summary>Asks for a click.</summary>
public sealed class TutorialButton : TutorialHint
{
    public int clickTimes = 1;

    int currentClicks;

    protected override bool HasActed => currentClicks >= clickTimes;

    public override void OnClick()
    {
        if (!HasActed && Pass(static listener => listener.OnClick())) currentClicks++;
    }
}
