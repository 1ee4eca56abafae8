namespace Linxi.Game;

/// <summary>Washes the whole view with a colour that fades at once.</summary>
public sealed class GameUIColorFlash : Component
{
    public TweenColor colorTweener;

    public void FlashTo(Color color, float time)
    {
        if (!colorTweener.On) FlashToForced(color, time);
    }

    public void FlashToForced(Color color, float time)
    {
        (colorTweener.from, colorTweener.to, colorTweener.duration) = (color, color with { A = 0 }, time);
        colorTweener.Replay();
        Owner.Active = true;
    }
}
