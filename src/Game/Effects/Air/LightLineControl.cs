namespace Linxi.Game;

/// <summary>A line between two points, along which the air trembles. Its model is 20 long and 2 wide.</summary>
public sealed class LightLineControl : TimedAirObject
{
    const float ShortestLife = 1, ModelLength = 20;

    float speed, yScale, tensity;

    public void Init(AirEffectParams line)
    {
        (speed, yScale, tensity) = (line.speed, line.yScale, line.tensity);
        Owner.Position = line.From;
        Owner.LookAt(line.To);
        Owner.LocalScale = new(line.radius / 2, Vector3.Distance(line.From, line.To) / ModelLength);
        Begin(Math.Max(line.duration, ShortestLife));
    }

    protected override void Show() => Write(new(Owner.LocalScale.Z * yScale, speed, 0, tensity * Fade));
}
