namespace Linxi.Bot;

/// <summary>Draws what the bot sees every few seconds, for a person to look at.</summary>
sealed class Film : IDisposable
{
    const int StepsBetweenPictures = 4 * Time.StepsPerSecond;

    readonly GameWindow window = new(new("Bot", 1280, 720) { Unseen = true });
    readonly string prefix;
    int steps;

    public Film(string prefix)
    {
        this.prefix = prefix;
        Directory.CreateDirectory(Path.GetDirectoryName(prefix)!);
        PictureScale.Fix(1);
    }

    public void Step()
    {
        if (++steps % StepsBetweenPictures != 0) return;
        window.Draw();
        PngFile.Save(Graphics.ReadBack()!, $"{prefix}_{steps / Time.StepsPerSecond:000}.png");
    }

    public void Dispose() => window.Dispose();
}
