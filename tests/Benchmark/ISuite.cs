namespace Linxi.Benchmark;

/// <summary>Some rows of the benchmark's table. Every class that implements this is found and run.</summary>
interface ISuite
{
    IEnumerable<Row> Measure();
}
