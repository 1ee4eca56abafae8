namespace Linxi.Game;

/// <summary>A pellet: slower than a bullet, weaker with distance, and only now and then leaving a mark.</summary>
public sealed class GunBulletShotgun : GunBulletBase
{
    const float trailLengthOrigin = 0.5f, trailLengthGrowSpeed = 100, trailLengthMax = 2, trailSizeMax = 0.04f;
    const float fadeStart = 25, fadeEnd = 50;

    public LineRenderer lineRender;

    protected override float bulletSpeed => 300;

    protected override float DamageLeft => Math.Clamp((fadeEnd - distance) / (fadeEnd - fadeStart), 0, 1);

    protected override bool DrawsBlood() => Rng.Looks.Value > 0.5f;

    protected override void Trace(float seconds)
    {
        float length = Math.Min(trailLengthOrigin + seconds * trailLengthGrowSpeed, trailLengthMax);
        lineRender.From = Vector3.UnitZ * -0.95f * length;
        lineRender.To = Vector3.UnitZ * 0.1f * length;
        lineRender.StartWidth = lineRender.EndWidth = trailSizeMax;
    }

    protected override void ProcessHitScene(SceneObject scenery)
    {
        if (Rng.Looks.Value <= 0.75f) return;
        var surface = Surface.Of(scenery) with { PitchRange = Surface.WidePitch };
        surface.Answer(targetPos + targetNormal * 0.1f, targetNormal);
    }
}
