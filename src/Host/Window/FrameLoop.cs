using System.Diagnostics;

namespace Linxi.Host;

/// <summary>Drives a game in a window: input, the steps that are due, a picture, and so on until the game ends.</summary>
public sealed class FrameLoop(GameWindow window)
{
    readonly FrameClock clock = new();
    long previous = Stopwatch.GetTimestamp();

    /// <summary>Raised before each step, for whoever plays in the player's place.</summary>
    public event Action? Stepping;

    public void Run()
    {
        while (!Engine.QuitAsked)
            RunFrame();
    }

    /// <summary>A frame with the steps that are due by the wall clock.</summary>
    public void RunFrame()
    {
        long start = Stopwatch.GetTimestamp();
        Frame(clock.StepsDue(Stopwatch.GetElapsedTime(previous, start).TotalSeconds));
        previous = start;

        // Where the driver doesn't wait for the display, nothing is gained by running ahead of it.
        var spare = window.RefreshInterval * 0.99 - Stopwatch.GetElapsedTime(start);
        if (spare > TimeSpan.Zero) window.Wait(spare);
    }

    public void Frame(int steps)
    {
        long start = Stopwatch.GetTimestamp();
        window.TakeInput();
        for (int left = steps; left > 0; left--)
        {
            if (left == 1) FramePainter.RememberPoses();
            Stepping?.Invoke();
            Engine.Step();
        }
        if (window.IsHidden) return;
        window.Draw(clock.Blend);
        var busy = Stopwatch.GetElapsedTime(start);
        window.Present();

        // The frames of a load tell nothing about those of the mission, which would begin blurred.
        if (Graphics.IsPreparing) return;

        // Without a graphics card, presenting is work rather than waiting.
        PictureScale.Judge((float)(window.DrawsInSoftware ? Stopwatch.GetElapsedTime(start) : busy).TotalSeconds);
    }
}
