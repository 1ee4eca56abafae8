namespace Linxi.Game;

/// <summary>Flashes the whole screen in a colour that fades out.</summary>
public sealed class GameUIColorFlash : Component
{
    public TweenColor colorTweener;

    public void FlashTo(Color color, float time)
    {
        if (!colorTweener.On) FlashToForced(color, time);
    }

    public void FlashToForced(Color color, float time)
    {
        colorTweener.from = color;
        colorTweener.to = color with { A = 0 };
        colorTweener.duration = time;
        colorTweener.Replay();
        Owner.Active = true;
    }
}
