namespace Linxi.Game;

/// <summary>A sheet of rain that scrolls down and wraps around at the top.</summary>
public sealed class TestRain : Component
{
    const float FallSpeed = 8, MaxHeight = 6;

    protected override void Step()
    {
        float height = Owner.LocalPosition.Y - FallSpeed * Time.Delta;
        Owner.LocalPosition = Owner.LocalPosition with { Y = height <= -MaxHeight ? MaxHeight : height };
    }
}
