/*
 * Counts real time from 1, so with an interval of 2 the first replay comes after one second, later
 * ones after two.
 */
namespace Linxi.Game;

/// <summary>Replays its tweens at an interval.</summary>
public sealed class EnergyShowItem2 : Component
{
    public float interval = 2;

    public List<UITweener> tweeners = [];

    float timer = 1;

    protected override void Step()
    {
        timer += Time.RealDelta;
        if (timer < interval) return;
        timer = 0;
        tweeners.ForEach(tween => tween.Replay());
    }
}
