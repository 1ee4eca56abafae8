namespace Linxi.Game;

/// <summary>What <see cref="ScreenEffect.CreateAirEffect"/> can put into the air.</summary>
public enum AirDistortEffect { HotAir, BombWave, LightLine, DismissCircle }

/// <summary>Where and how. Each kind takes what it needs.</summary>
public sealed record AirEffectParams
{
    public float duration { get; init; } = 1;
    public Vector3 pos { get; init; }

    /// <summary>Of hot air: what it rises from, in whose space its position then is.</summary>
    public SceneObject? tranform { get; init; }

    public Vector3 scaleV3 { get; init; } = Vector3.One;

    /// <summary>Of a dismiss circle: towards the eye.</summary>
    public Quaternion rotation { get; init; } = Quaternion.Identity;

    /// <summary>Of a shock wave.</summary>
    public float scale { get; init; } = 1;

    /// <summary>Both ends of a line of light, its cross-section, and how its waves run.</summary>
    public Vector3 From { get; init; }
    public Vector3 To { get; init; }
    public Vector2 radius { get; init; } = new(1, 0.2f);
    public float speed { get; init; } = 1;
    public float yScale { get; init; } = 0.5f;
    public float tensity { get; init; } = 1;
}
