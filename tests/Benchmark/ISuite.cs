namespace Linxi.Benchmark;

/// <summary>A group of benchmarks. Every class that implements this is found and run.</summary>
interface ISuite
{
    IEnumerable<Measurement> Measure();
}
