namespace Linxi.Bot;

/// <summary>Saves a screenshot of what the bot sees every few seconds.</summary>
sealed class ScreenshotRecorder : IDisposable
{
    const int StepsBetweenScreenshots = 4 * Time.StepsPerSecond;

    readonly GameWindow window = new(new("Bot", 1280, 720) { Hidden = true });
    readonly string prefix;
    int steps;

    public ScreenshotRecorder(string prefix)
    {
        this.prefix = prefix;
        Directory.CreateDirectory(Path.GetDirectoryName(prefix)!);
        RenderScale.Fix(1);
    }

    /// <param name="isMoment">Whether this step is worth a screenshot of its own.</param>
    public void Step(bool isMoment)
    {
        if (++steps % StepsBetweenScreenshots != 0 && !isMoment) return;
        window.Draw();
        PngFile.Save(Graphics.ReadBack()!, $"{prefix}_{(float)steps / Time.StepsPerSecond:000.0}.png");
    }

    public void Dispose() => window.Dispose();
}
