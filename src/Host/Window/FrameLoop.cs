using System.Diagnostics;

namespace Linxi.Host;

/// <summary>The main loop: input, the fixed steps that are due, then a frame, until the game quits.</summary>
public sealed class FrameLoop
{
    readonly GameWindow window;
    readonly FrameClock clock = new();
    long previousStart = Stopwatch.GetTimestamp();
    int postponedSteps;

    public FrameLoop(GameWindow window)
    {
        this.window = window;
        window.Dragged += () => StepAndDraw(BeginFrame());
    }

    /// <summary>Raised before each step.</summary>
    public event Action? Stepping;

    public void Run()
    {
        while (!Engine.QuitAsked)
            RunFrame();
    }

    /// <summary>Runs a frame in real time.</summary>
    public void RunFrame()
    {
        long start = Stopwatch.GetTimestamp();
        Frame(BeginFrame());

        // Limits the frame rate to the display's where there is no vertical sync.
        var spare = window.RefreshInterval * 0.99 - Stopwatch.GetElapsedTime(start);
        if (spare > TimeSpan.Zero) window.Wait(spare);
    }

    public void Frame(int steps)
    {
        window.PollInput();
        StepAndDraw(steps);
    }

    /// <returns>The number of steps that are due.</returns>
    int BeginFrame()
    {
        long start = Stopwatch.GetTimestamp();
        double seconds = Stopwatch.GetElapsedTime(previousStart, start).TotalSeconds;
        previousStart = start;
        FrameBudget.BeginFrame();
        return clock.StepsDue(seconds);
    }

    void StepAndDraw(int steps)
    {
        long start = Stopwatch.GetTimestamp();
        RunSteps(steps + postponedSteps);
        if (window.IsHidden) return;
        window.Draw(clock.Interpolation);
        var busy = Stopwatch.GetElapsedTime(start);
        window.Present();

        // Frames during loading say nothing about the mission, which would start at a wrong resolution.
        if (Graphics.IsWarmingUp || Graphics.Cover != null) return;

        // In software rendering, presenting is work rather than waiting for vertical sync.
        if (window.DrawsInSoftware) RenderScale.Adapt((float)Stopwatch.GetElapsedTime(start).TotalSeconds);
        else AdaptToGpu(busy > window.GpuTime ? busy : window.GpuTime);
    }

    /// <summary>Runs the steps that are due. During loading, those after a long one wait for the next frame.</summary>
    void RunSteps(int due)
    {
        int left = Math.Min(due, FrameClock.MaxSteps), waiting = due - left;
        while (left > 0)
        {
            if (left == 1 || Graphics.IsWarmingUp) FrameRenderer.RecordPoses();
            Stepping?.Invoke();
            Engine.Step();
            left--;
            if (Graphics.IsWarmingUp && FrameBudget.IsSpent) break;
        }
        postponedSteps = Graphics.IsWarmingUp ? Math.Min(waiting + left, FrameClock.MaxSteps) : 0;
    }

    void AdaptToGpu(TimeSpan frameTime)
    {
        RenderScale.Adapt((float)frameTime.TotalSeconds, (float)window.RefreshInterval.TotalSeconds);
        if (!RenderScale.IsFixed && RenderScale.Value < RenderScale.Sharp && window.LowerQuality()) RenderScale.Reset();
    }
}
