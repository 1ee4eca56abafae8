namespace Linxi.Game;

/// <summary>Lights up the whole screen and fades, in game time. A second bolt adds to the light of the first.</summary>
public sealed class GameUILightningFlash : Component
{
    const float ShowSpeed = 5, HideSpeed = 0.5f;
    const float MinStrength = 0.5f, MaxStrength = 0.75f;

    public Sprite sprite;

    float targetAlpha;
    bool isRising;

    public void Show()
    {
        targetAlpha = Math.Min(1, sprite.Alpha + Rng.Cosmetic.Range(MinStrength, MaxStrength));
        isRising = true;
        Owner.Active = true;
    }

    protected override void Step()
    {
        float target = isRising ? targetAlpha : 0;
        sprite.Alpha = Geometry.MoveTowards(sprite.Alpha, target, (isRising ? ShowSpeed : HideSpeed) * Time.Delta);
        if (sprite.Alpha != target) return;
        Owner.Active = isRising;
        isRising = false;
    }
}
