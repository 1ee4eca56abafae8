namespace Linxi.Game;

/// <summary>The standard bullet, drawn as a tracer.</summary>
public class GunBullet : GunBulletBase
{
    const float TrailLengthOrigin = 0.5f, TrailLengthGrowSpeed = 700, TrailLengthMax = 40;
    const float TrailSizeOrigin = 0.1f, TrailSizeGrowSpeed = 20, TrailSizeMax = 0.2f;

    const float TailLength = 1.2f, NoseLength = 0.025f;

    public LineRenderer lineRender;

    protected override float bulletSpeed => 1000;

    protected override void Trace(float seconds)
    {
        float length = Math.Min(TrailLengthOrigin + seconds * TrailLengthGrowSpeed, TrailLengthMax);
        // The tail never reaches back past the muzzle, into the hero's face.
        lineRender.From = Vector3.UnitZ * -Math.Min(TailLength * length, seconds * bulletSpeed);
        lineRender.To = Vector3.UnitZ * NoseLength * length;
        lineRender.StartWidth = lineRender.EndWidth = Math.Min(TrailSizeOrigin + seconds * TrailSizeGrowSpeed, TrailSizeMax);
    }
}
