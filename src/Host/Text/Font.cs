namespace Linxi.Host;

public enum Font
{
    /// <summary>The font of sentences.</summary>
    Text,

    /// <summary>A narrow and heavy font. The strokes of its Chinese characters run together below size 20.</summary>
    Heading,

    /// <summary>The Latin letters of headings with the Chinese of texts: for numbers and small titles.</summary>
    Caption,
}
