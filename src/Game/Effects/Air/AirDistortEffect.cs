namespace Linxi.Game;

/// <summary>The kinds of air distortion that <see cref="ScreenEffect.CreateAirEffect"/> can create.</summary>
public enum AirDistortEffect { HotAir, BombWave, LightLine, DismissCircle }

/// <summary>The parameters of an air distortion. Each kind uses those that it needs.</summary>
public sealed record AirEffectParams
{
    public float duration { get; init; } = 1;
    public Vector3 pos { get; init; }

    /// <summary>For hot air: the parent, in whose space <see cref="pos"/> then is.</summary>
    public SceneObject? tranform { get; init; }

    public Vector3 scaleV3 { get; init; } = Vector3.One;

    /// <summary>For a dismiss circle: the rotation towards the eye.</summary>
    public Quaternion rotation { get; init; } = Quaternion.Identity;

    /// <summary>For a shock wave: the scale.</summary>
    public float scale { get; init; } = 1;

    /// <summary>For a line of light: both ends, the cross-section, and the motion of its waves.</summary>
    public Vector3 From { get; init; }
    public Vector3 To { get; init; }
    public Vector2 radius { get; init; } = new(1, 0.2f);
    public float speed { get; init; } = 1;
    public float yScale { get; init; } = 0.5f;
    public float tensity { get; init; } = 1;
}
