namespace Linxi.Game;

/// <summary>Changes the field of view of the camera on its object, between two values or through a list of them.</summary>
public sealed class CTweenFieldOfView : AbsTween
{
    public float fromV1 = 60, toV1 = 60;

    protected override bool EasesRoundTrip => true;

    protected override void setInterval(float p, float timePercent)
    {
        if (Owner.Get<Camera>() is not { } camera) return;
        if (!isMultiPointTween) camera.FieldOfView = float.Lerp(fromV1, toV1, LerpFactor(p, timePercent));
        else if (SegmentAt(FieldOfViewList, p) is var (from, to, t)) camera.FieldOfView = float.Lerp(from, to, t);
    }
}
