namespace Linxi.Game;

/// <summary>The standard bullet, drawn as a tracer.</summary>
public class GunBullet : GunBulletBase
{
    const float trailLengthOrigin = 0.5f, trailLengthGrowSpeed = 700, trailLengthMax = 40;
    const float trailSizeOrigin = 0.1f, trailSizeGrowSpeed = 20, trailSizeMax = 0.2f;

    const float TailLength = 1.2f, NoseLength = 0.025f;

    public LineRenderer lineRender;

    protected override float bulletSpeed => 1000;

    protected override void Trace(float seconds)
    {
        float length = Math.Min(trailLengthOrigin + seconds * trailLengthGrowSpeed, trailLengthMax);
        // The tail never reaches back past the muzzle, into the hero's face.
        lineRender.From = Vector3.UnitZ * -Math.Min(TailLength * length, seconds * bulletSpeed);
        lineRender.To = Vector3.UnitZ * NoseLength * length;
        lineRender.StartWidth = lineRender.EndWidth = Math.Min(trailSizeOrigin + seconds * trailSizeGrowSpeed, trailSizeMax);
    }
}
