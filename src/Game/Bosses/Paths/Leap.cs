/*
 * Works out the duration and the starting speed of a leap once, so that At can give the position
 * for any moment without stepping.
 */
namespace Linxi.Game;

/// <summary>The flight between two points: a slow rise, and a heavy drop.</summary>
public sealed class Leap
{
    readonly Vector3 from, to;
    readonly PathGait gait;
    readonly float lightSeconds, riseSpeed;

    public Leap(Vector3 from, Vector3 to, PathGait gait)
    {
        (this.from, this.to, this.gait) = (from, to, gait);
        float height = to.Y - from.Y;
        // The longer of two times: a distance of 120 at LeapSpeed 60 takes 2 seconds, a height of
        // 20 at Gravity -40 takes 1, so 2 counts.
        float seconds = Math.Max(Vector3.Distance(from, to) / gait.LeapSpeed, MathF.Sqrt(2 * Math.Abs(height) / -gait.Gravity));
        Seconds = Math.Clamp(seconds, gait.MinLeapSeconds, gait.MaxLeapSeconds);
        lightSeconds = gait.LightPart * Seconds;
        // Chosen so that rise and fall together end at the target's height after Seconds.
        riseSpeed = (height - FallAfter(Seconds)) / Seconds;
    }

    public float Seconds { get; }

    public Vector3 At(float seconds)
    {
        if (seconds >= Seconds) return to;
        return Vector3.Lerp(from, to, seconds / Seconds) with { Y = from.Y + riseSpeed * seconds + FallAfter(seconds) };
    }

    /// <summary>The change of height that gravity has caused after some seconds.</summary>
    float FallAfter(float seconds)
    {
        float light = Math.Min(seconds, lightSeconds), heavy = seconds - light;
        // The speed gained in the light part carries on through the heavy one.
        return gait.Gravity * light * (light / 2 + heavy) + gait.HeavyGravity * heavy * heavy / 2;
    }
}
