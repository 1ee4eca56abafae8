namespace Linxi.Game;

/// <summary>The chase parameters in which walking and crawling differ.</summary>
/// <param name="SpeedFactor">Multiplies the animated speed.</param>
/// <param name="ExtraReach">Added to the attack distance.</param>
/// <param name="Braking">Deceleration rate from a run within the slowdown distance.</param>
/// <param name="MaxGroanInterval">Maximum time between two groans, in seconds.</param>
/// <param name="SeeksTargets">Whether the zombie prefers the nearest <see cref="ZombieTarget"/> to the hero.</param>
public sealed record Gait(float SpeedFactor, float ExtraReach, float Braking, float MaxGroanInterval, bool SeeksTargets)
{
    public static Gait Walking { get; } =
        new(SpeedFactor: 1, ExtraReach: 0, Braking: 0.5f, MaxGroanInterval: 4, SeeksTargets: true);

    public static Gait Crawling { get; } =
        new(SpeedFactor: 0.5f, ExtraReach: 0.5f, Braking: 20, MaxGroanInterval: 3, SeeksTargets: false);

    public static Gait Risen { get; } = Crawling with { SpeedFactor = 1 };
}
