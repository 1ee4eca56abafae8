namespace Linxi.Game;

/// <summary>A swirl that swallows a body.</summary>
public sealed class DismissCircle : TimedAirObject
{
    /// <summary>The turn and the pull of the swirl, over the lifetime.</summary>
    public Curve curveAmp, curveDirection;

    public void Play(AirEffectParams place)
    {
        (Owner.Position, Owner.Rotation, Owner.LocalScale) = (place.pos, place.rotation, place.scaleV3);
        Begin(Math.Max(place.duration, MinDuration));
    }

    protected override void Show() => Write(new(curveAmp.Evaluate(Progress), curveDirection.Evaluate(Progress), 1, 1));
}
