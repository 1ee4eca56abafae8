namespace Linxi.Benchmark;

/// <summary>A hidden window into which the running game is drawn as fast as it goes.</summary>
sealed class Display : IDisposable
{
    /// <summary>The longest median frame of a mission that looks as if it had sixty a second.</summary>
    public const double SixtyFps = 1000 / 57.0;

    public const double ThirtyFps = 1000 / 30.0;

    const int Frames = 60;

    readonly GameWindow window = new(new("", 1280, 720) { Hidden = true });
    readonly FrameLoop loop;

    public Display() => loop = new(window);

    public void Frame(int steps = 1) => loop.Frame(steps);

    /// <summary>Draws frames until the render scale has found its value and all assets are uploaded.</summary>
    public void Settle(int frames)
    {
        for (int i = 0; i < frames || Graphics.IsWarmingUp; i++)
            Frame();
    }

    public Measurement Measure(string what, double? budget = null) =>
        Measurement.Of($"1280x720 at scale {RenderScale.Value:0.00}: {what}", () => Frame(), budget, Frames);

    public void Dispose() => window.Dispose();
}
