namespace Linxi.Game;

/// <summary>A sheet of rain that sinks and starts again from the top.</summary>
public sealed class TestRain : Component
{
    const float FallSpeed = 8, Top = 6;

    protected override void Step()
    {
        float height = Owner.LocalPosition.Y - FallSpeed * Time.Delta;
        Owner.LocalPosition = Owner.LocalPosition with { Y = height <= -Top ? Top : height };
    }
}
