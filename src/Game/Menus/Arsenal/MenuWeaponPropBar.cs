namespace Linxi.Game;

/// <summary>Two values in one bar. The shorter covers the longer, which ends in the colour of a gain or a loss.</summary>
public sealed class MenuWeaponPropBar : Component
{
    public float duration = 0.75f;
    public Color color, gainColor, lossColor;

    public TweenFillAmount fill1Tweener, fill2Tweener;

    public void TweenTo(float fill1, float fill2, bool isGain)
    {
        var (shorter, longer) = fill1 > fill2 ? (fill2Tweener, fill1Tweener) : (fill1Tweener, fill2Tweener);
        (shorter.cachedSprite.Depth, longer.cachedSprite.Depth) = (2, 1);
        (shorter.cachedSprite.Color, longer.cachedSprite.Color) = (color, isGain ? gainColor : lossColor);
        Tween(fill1Tweener, fill1);
        Tween(fill2Tweener, fill2);
    }

    void Tween(TweenFillAmount tweener, float fill)
    {
        if (tweener.Value == fill && !tweener.On) return;
        var tween = TweenFillAmount.Begin(tweener.Owner, duration, fill);
        tween.method = UITweener.Method.DampOut;
        tween.dampShakTimes = 0;
    }
}
