namespace Linxi.Host;

/// <summary>Measures real time in whole milliseconds and carries the remainder over, so that the sum never drifts.</summary>
public sealed class RealClock
{
    const float MaxDelta = 1;

    double last;
    double remainder;
    bool running;

    /// <summary>The real time at the last <see cref="Advance"/>.</summary>
    public float Now { get; private set; }

    public float Delta { get; private set; }

    /// <summary>Forgets the time that has passed since the last reading.</summary>
    public void Restart()
    {
        running = true;
        Delta = 0;
        last = Time.Real;
    }

    public float Advance()
    {
        if (!running) Restart();
        remainder += Math.Max(0, Time.Real - last);
        last = Time.Real;
        Now = (float)last;
        double rounded = Math.Round(remainder * 1000) / 1000;
        remainder -= rounded;
        return Delta = Math.Min((float)rounded, MaxDelta);
    }
}
