namespace Linxi.Game;

/// <summary>A hint that asks for clicks on its target.</summary>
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
