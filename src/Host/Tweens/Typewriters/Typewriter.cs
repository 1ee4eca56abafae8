namespace Linxi.Host;

/// <summary>Writes the text of its label letter by letter, and removes itself at the end.</summary>
public abstract class Typewriter : Component
{
    public int charsPerSecond = 40;

    string? text;
    double start;
    int offset;

    public Action? writeEnd { get; set; }

    protected Label Label => field ??= Owner.Require<Label>();
    protected abstract double Now { get; }

    /// <summary>How many letters' time the effect goes on after the last letter.</summary>
    protected virtual int Tail => 0;

    // Wrapped beforehand, so that a word doesn't jump to the next line while it is being written.
    string FullText => text ??= Label.Wrapped();

    public void Finish()
    {
        Label.Text = FullText;
        On = false;
        writeEnd?.Invoke();
        Destroy();
    }

    protected abstract string Written(string text, int letters);

    protected override void Enabled()
    {
        _ = FullText;
        Label.Word = "";
        Label.Text = "";
    }

    protected override void Started() => start = Now;

    protected override void Step()
    {
        if (offset >= FullText.Length + Tail)
        {
            Finish();
            return;
        }
        offset = (int)((Now - start) * charsPerSecond);
        Label.Text = Written(FullText, offset);
    }
}
