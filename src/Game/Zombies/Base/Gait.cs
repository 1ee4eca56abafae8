namespace Linxi.Game;

/// <summary>What sets walking and crawling apart in a chase.</summary>
/// <param name="Pace">The share of its speed at which it gets on.</param>
/// <param name="ExtraReach">Added to the distance from which it strikes.</param>
/// <param name="Braking">How hard it slows down from a run in the last strides.</param>
/// <param name="LongestSilence">Seconds between two groans, at most.</param>
/// <param name="SeeksTargets">Without a goal it looks for what the mission protects, before it takes the hero.</param>
public sealed record Gait(float Pace, float ExtraReach, float Braking, float LongestSilence, bool SeeksTargets)
{
    public static Gait Walking { get; } = new(Pace: 1, ExtraReach: 0, Braking: 0.5f, LongestSilence: 4, SeeksTargets: true);
    public static Gait Crawling { get; } = new(Pace: 0.5f, ExtraReach: 0.5f, Braking: 20, LongestSilence: 3, SeeksTargets: false);
    public static Gait Risen { get; } = Crawling with { Pace = 1 };
}
