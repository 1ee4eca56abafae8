namespace Linxi.Host;

public enum Font
{
    /// <summary>For sentences.</summary>
    Text,

    /// <summary>Narrow and heavy. Its Chinese closes up below size 20.</summary>
    Heading,

    /// <summary>The Latin letters of headings with the Chinese of texts: for numbers and small titles.</summary>
    Caption,
}
