/*
 * Adapts GunBulletBase to pellets by overrides alone, which work from its distance, targetPos and
 * targetNormal.
 */
namespace Linxi.Game;

/// <summary>A shotgun pellet: slower than a bullet, with damage falloff, and only some leave a bullet hole.</summary>
public sealed class GunBulletShotgun : GunBulletBase
{
    const float TrailLengthOrigin = 0.5f, TrailLengthGrowSpeed = 100, TrailLengthMax = 2, TrailSizeMax = 0.04f;
    const float FadeStart = 25, FadeEnd = 50;
    const float TailLength = 0.95f, NoseLength = 0.1f;
    const float ImpactChance = 0.25f, DecalOffset = 0.1f;

    public LineRenderer lineRender;

    protected override float bulletSpeed => 300;

    /// <summary>
    /// Full damage up to 25 units, then a straight decline to none at 50: a distance of 40 gives
    /// (50 - 40) / 25 = 0.4.
    /// </summary>
    protected override float DamageFalloff => Math.Clamp((FadeEnd - distance) / (FadeEnd - FadeStart), 0, 1);

    protected override bool DrawsBlood() => Rng.Cosmetic.Value > 0.5f;

    protected override void Trace(float seconds)
    {
        // Reaches its limit of 2 after 0.015 seconds, when the line runs from 1.9 behind the
        // origin to 0.2 ahead.
        float length = Math.Min(TrailLengthOrigin + seconds * TrailLengthGrowSpeed, TrailLengthMax);
        lineRender.From = Vector3.UnitZ * -TailLength * length;
        lineRender.To = Vector3.UnitZ * NoseLength * length;
        lineRender.StartWidth = lineRender.EndWidth = TrailSizeMax;
    }

    protected override void ProcessHitScene(SceneObject scenery)
    {
        if (Rng.Cosmetic.Value <= 1 - ImpactChance) return;
        // Widens the pitch for metal too, which Surface.Of keeps narrow.
        var surface = Surface.Of(scenery) with { PitchRange = Surface.WidePitch };
        surface.At(targetPos, targetNormal).ShowImpact(targetPos + targetNormal * DecalOffset, targetNormal, scenery);
    }
}
