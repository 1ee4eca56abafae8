/*
 * Throws an icon down at a random speed and lets it hop along `ground` until its base class
 * destroys it at the end of its life.
 */
namespace Linxi.Game;

/// <summary>An icon that rains down and bounces.</summary>
public sealed class GoldBoomEffectItemFall : GoldBoomEffectItem
{
    public float bounce = 0.5f;
    public float ground = -290;
    public float minScale = 0.5f, maxScale = 1;

    protected override void Started()
    {
        base.Started();
        speed = new(Sideways(), Chance.Range(-2500f, -800));
        Owner.LocalScale = new(Chance.Range(minScale, maxScale));
    }

    protected override void Move(float seconds)
    {
        base.Move(seconds);
        var place = Owner.LocalPosition;
        if (place.Y > ground) return;
        Owner.LocalPosition = place with { Y = ground + 1 };
        // Falling at -1000, it rebounds at 500 with the default bounce of 0.5.
        speed = new(Sideways(), -bounce * speed.Y);
        ChangeSpin();
    }

    static float Sideways() => Chance.Range(-100f, 100);
}
