namespace Linxi.Host;

/// <summary>Reveals the text of its label character by character, and removes itself at the end.</summary>
public abstract class Typewriter : Component
{
    public int charsPerSecond = 40;

    string? text;
    double start;
    int offset;

    public Action? writeEnd { get; set; }

    protected Label Label => field ??= Owner.Require<Label>();
    protected abstract double Now { get; }

    /// <summary>The number of extra characters' time that the effect lasts after the last character.</summary>
    protected virtual int FadeOutLength => 0;

    // Wrapped beforehand, so that a word doesn't jump to the next line while it is being written.
    string FullText => text ??= Label.Wrapped();

    public void Finish()
    {
        Label.Text = FullText;
        On = false;
        writeEnd?.Invoke();
        Destroy();
    }

    protected abstract string VisibleText(string text, int count);

    protected override void Enabled()
    {
        _ = FullText;
        Label.Word = "";
        Label.Text = "";
    }

    protected override void Started() => start = Now;

    protected override void Step()
    {
        if (offset >= FullText.Length + FadeOutLength)
        {
            Finish();
            return;
        }
        offset = (int)((Now - start) * charsPerSecond);
        Label.Text = VisibleText(FullText, offset);
    }
}
