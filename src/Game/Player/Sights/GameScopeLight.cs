/*
 * Lights a lamp sprite on each shot and fades it in real time as the scope settles, without the
 * blur effect.
 */
namespace Linxi.Game;

/// <summary>A sight whose lamp flashes with each shot.</summary>
public sealed class GameScopeLight : GameScopeImage
{
    const float FlashTime = 0.1f, MaxLightTime = 0.2f;

    public Sprite light;

    float lightTime;

    protected override bool HasScreenEffect => false;

    public override void Shoot(float fireForce)
    {
        base.Shoot(fireForce);
        lightTime = FlashTime;
    }

    protected override void Settle(float seconds)
    {
        base.Settle(seconds);
        lightTime = Math.Max(lightTime - Time.RealDelta, 0);
        // A shot starts the fade from 0.1 / 0.2, half opacity.
        light.Color.A = lightTime / MaxLightTime;
    }
}
