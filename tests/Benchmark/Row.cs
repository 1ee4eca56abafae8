using System.Diagnostics;

namespace Linxi.Benchmark;

/// <summary>One measured thing: as a rule its median time, the garbage that one round leaves, and the time it may take.</summary>
sealed record Row(string What, double Figure, long? Bytes, double? Budget, string Unit = "ms")
{
    static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(0.6);

    /// <summary>Times the work after the just-in-time compiler has had its go at it, at most as often again.</summary>
    public static Row Of(string what, Action work, double? budget = null, int rounds = 300)
    {
        long warming = Stopwatch.GetTimestamp();
        for (int i = 0; i < rounds; i++)
            work();
        if (Stopwatch.GetElapsedTime(warming) < WarmUp) Thread.Sleep(WarmUp);

        var times = new double[rounds];
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        long bytes = (GC.GetAllocatedBytesForCurrentThread() - allocated) / rounds;
        Array.Sort(times);
        return new Row(what, times[rounds / 2], bytes, budget);
    }

    public static void PrintHeader() => Console.WriteLine($"{"what",-72}{"measured",13}{"budget",9}{"garbage",12}");

    string Verdict => Figure > Budget ? "  OVER" : "";

    public void Print() => Console.WriteLine($"{What,-72}{Figure,10:0.000} {Unit,-2}{Budget,9:0.0}{Bytes,12:0 B}{Verdict}");
}
