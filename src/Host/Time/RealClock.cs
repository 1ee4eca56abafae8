namespace Linxi.Host;

/// <summary>Measures real time in whole milliseconds and carries the remainder over, so that the sum never drifts.</summary>
public sealed class RealClock
{
    const float MaxDelta = 1;

    double? last;
    double remainder;

    /// <summary>Forgets the time that has passed since the last reading.</summary>
    public void Restart() => last = Time.Real;

    /// <summary>The time since the last reading; 0 at the first.</summary>
    public float Advance()
    {
        remainder += Math.Max(0, Time.Real - (last ?? Time.Real));
        last = Time.Real;
        double rounded = Math.Round(remainder * 1000) / 1000;
        remainder -= rounded;
        return Math.Min((float)rounded, MaxDelta);
    }
}
