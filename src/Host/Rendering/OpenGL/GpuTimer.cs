using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>Times frames on the GPU without waiting for it: the result is a few frames old.</summary>
sealed class GpuTimer(GL gl) : IDisposable
{
    const int Latency = 4;

    readonly uint[] queries = [.. Enumerable.Range(0, Latency).Select(_ => gl.GenQuery())];
    int frame;

    /// <summary>The duration of the latest frame that the GPU has finished.</summary>
    public TimeSpan Elapsed { get; private set; }

    public void Begin()
    {
        uint query = queries[frame % Latency];
        if (frame >= Latency && gl.GetQueryObject(query, QueryObjectParameterName.ResultAvailable) != 0)
        {
            gl.GetQueryObject(query, QueryObjectParameterName.Result, out ulong nanoseconds);
            Elapsed = TimeSpan.FromMicroseconds(nanoseconds / 1000.0);
        }
        gl.BeginQuery(QueryTarget.TimeElapsed, query);
    }

    public void End()
    {
        gl.EndQuery(QueryTarget.TimeElapsed);
        frame++;
    }

    public void Dispose() => gl.DeleteQueries(queries);
}
