using System.Diagnostics;

namespace Linxi.Benchmark;

/// <summary>A row of the benchmark's table: a value, usually the median time, with the bytes allocated per iteration.</summary>
sealed record Measurement(string Name, double Value, long? Bytes, double? Budget, string Unit = "ms")
{
    static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(0.6);

    /// <summary>Measures the action after a warm-up for the just-in-time compiler.</summary>
    public static Measurement Of(string name, Action action, double? budget = null, int iterations = 300)
    {
        long warmUpStart = Stopwatch.GetTimestamp();
        for (int i = 0; i < iterations; i++)
            action();
        if (Stopwatch.GetElapsedTime(warmUpStart) < WarmUp) Thread.Sleep(WarmUp);

        var times = new double[iterations];
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < iterations; i++)
        {
            long start = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        long bytes = (GC.GetAllocatedBytesForCurrentThread() - allocated) / iterations;
        Array.Sort(times);
        return new Measurement(name, times[iterations / 2], bytes, budget);
    }

    public static void PrintHeader() => Console.WriteLine($"{"benchmark",-72}{"measured",13}{"budget",9}{"allocated",12}");

    /// <summary>Whether the budget is a minimum, as for a frame rate.</summary>
    public bool IsMinimum { get; init; }

    public bool IsOver => IsMinimum ? Value < Budget : Value > Budget;

    public void Print() =>
        Console.WriteLine($"{Name,-72}{Value,10:0.000} {Unit,-2}{Budget,9:0.0}{Bytes,12:0 B}{(IsOver ? "  OVER" : "")}");
}
