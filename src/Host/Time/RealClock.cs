namespace Linxi.Host;

/// <summary>Hands out real time in whole milliseconds and carries the rest over, so that the sum never drifts.</summary>
public sealed class RealClock
{
    const float LongestDelta = 1;

    double last;
    double owed;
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
        owed += Math.Max(0, Time.Real - last);
        last = Time.Real;
        Now = (float)last;
        double whole = Math.Round(owed * 1000) / 1000;
        owed -= whole;
        return Delta = Math.Min((float)whole, LongestDelta);
    }
}
