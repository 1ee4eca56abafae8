namespace Linxi.Host;

/// <summary>A tween of one number. Easings that overshoot carry it past its ends.</summary>
public abstract class FloatTween : ValueTween<float>
{
    protected override float Interpolate(float factor) => from * (1 - factor) + to * factor;
}
