namespace Linxi.Game;

/// <summary>How a boss runs along paths and leaps from one of their points to another.</summary>
/// <param name="LeapSpeed">The horizontal speed by which the time of a leap is reckoned, within the two limits.</param>
/// <param name="Gravity">Pulls him down for the first part of a leap, and <paramref name="HeavyGravity"/> from then on.</param>
/// <param name="LandingLead">The seconds before he lands at which the clip of it begins.</param>
public sealed record PathGait(float TopSpeed, float Acceleration, float LeapSpeed, float MinLeapSeconds, float MaxLeapSeconds,
    float Gravity, float HeavyGravity, float LightPart, float LandingLead);
