using System.Text;

namespace Linxi.Host;

/// <summary>A typewriter on real time whose newest letters come up out of the dark.</summary>
public sealed class TypewriterEffectGradient : Typewriter
{
    public int gradientLength = 5;

    protected override double Now => Time.Real;
    protected override int Tail => gradientLength;

    protected override void Created() => Label.Tags = true;

    protected override string Written(string text, int letters)
    {
        int settled = Math.Clamp(letters - gradientLength, 0, text.Length);
        var written = new StringBuilder(text[..settled]);
        for (int i = settled; i < Math.Min(letters, text.Length); i++)
            written.Append($"[{(long)(letters - i) * 0xffffff / gradientLength:X6}]").Append(text[i]);
        return written.ToString();
    }
}
