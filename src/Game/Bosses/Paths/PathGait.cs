namespace Linxi.Game;

/// <summary>How a boss runs along paths and leaps from one of their points to another.</summary>
/// <param name="LeapSpeed">The horizontal speed from which the duration of a leap follows, within the two limits.</param>
/// <param name="Gravity">Acts in the first part of a leap, and <paramref name="HeavyGravity"/> from then on.</param>
/// <param name="LandingLead">Seconds before the landing at which its clip begins.</param>
public sealed record PathGait(float TopSpeed, float Acceleration, float LeapSpeed, float MinLeapSeconds, float MaxLeapSeconds,
    float Gravity, float HeavyGravity, float LightPart, float LandingLead);
