namespace Linxi.Game;

/// <summary>The dust that a helicopter whirls up from the ground below it.</summary>
public sealed class HelicopterSmoke : Component
{
    public ParticleSystem dust;

    /// <summary>The dust's colour when the helicopter is at <see cref="highDist"/>, and at <see cref="lowDist"/>.</summary>
    public Color highColor, LowColor = new(0.5f, 0.5f, 0.5f, 0.2f);
    public float highDist = 15, lowDist = 2;

    protected override void LateStep()
    {
        var above = Owner.Parent!.Position;
        (Owner.Position, Owner.Rotation) = (above with { Y = 0 }, Quaternion.Identity);
        dust.Tint = Color.Lerp(LowColor, highColor, Math.Clamp((above.Y - lowDist) / (highDist - lowDist), 0, 1));
        dust.Emitting = dust.Tint.A > 0;
    }
}
