namespace Linxi.Game;

/// <summary>A bolt that leaves a trail from the muzzle to its target, which fades.</summary>
public sealed class GunBulletTrail : GunBulletTec
{
    const float FadeStart = 0.5f, FadeEnd = 1.2f, Opacity = 180 / 255f;

    public LineRenderer trail;

    protected override float RestTime => 2.5f;

    protected override void Trace(float seconds)
    {
        base.Trace(seconds);
        trail.From = -Vector3.UnitZ * Vector3.Distance(originalPos, Owner.Position);
        float left = Math.Clamp((FadeEnd - seconds) / (FadeEnd - FadeStart), 0, 1);
        trail.StartColor.A = trail.EndColor.A = Opacity * left;
    }
}
