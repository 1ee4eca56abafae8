using System.Text;

namespace Linxi.Host;

/// <summary>A typewriter on real time whose newest characters fade in from black.</summary>
public sealed class TypewriterEffectGradient : Typewriter
{
    public int gradientLength = 5;

    protected override double Now => Time.Real;
    protected override int FadeOutLength => gradientLength;

    protected override void Created() => Label.Tags = true;

    protected override string VisibleText(string text, int count)
    {
        int settled = Math.Clamp(count - gradientLength, 0, text.Length);
        var written = new StringBuilder(text[..settled]);
        for (int i = settled; i < Math.Min(count, text.Length); i++)
            written.Append($"[{(long)(count - i) * 0xffffff / gradientLength:X6}]").Append(text[i]);
        return written.ToString();
    }
}
