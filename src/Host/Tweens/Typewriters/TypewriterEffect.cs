namespace Linxi.Host;

/// <summary>A plain typewriter on game time.</summary>
public sealed class TypewriterEffect : Typewriter
{
    protected override double Now => Time.Now;

    protected override void Created() => Label.Tags = false;

    protected override string VisibleText(string text, int count) => text[..Math.Min(count, text.Length)];
}
