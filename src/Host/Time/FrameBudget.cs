using System.Collections;
using System.Diagnostics;

namespace Linxi.Host;

/// <summary>Limits how long loading may hold up each frame. A run that isn't drawn in real time has no limit.</summary>
public static class FrameBudget
{
    static readonly TimeSpan Limit = TimeSpan.FromMilliseconds(12);

    static long frame, frameStart;

    /// <summary>Whether the run is drawn in real time.</summary>
    internal static bool IsLimited => frame > 0;

    internal static bool IsSpent => IsLimited && Stopwatch.GetElapsedTime(frameStart) > Limit;

    /// <summary>
    /// Yielded by a coroutine between the parts of expensive work. It continues at once, or in the
    /// next frame if this one's budget is spent.
    /// </summary>
    public static IEnumerator Pause()
    {
        for (long late = frame; IsSpent && frame == late;)
            yield return null;
    }

    internal static void BeginFrame()
    {
        frame++;
        frameStart = Stopwatch.GetTimestamp();
    }
}
