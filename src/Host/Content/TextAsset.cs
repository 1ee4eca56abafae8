namespace Linxi.Host;

/// <summary>A table, script or other text, with its original line endings.</summary>
public sealed record TextAsset(ContentFile File, string Text) : IAsset<TextAsset>
{
    public static string[] Extensions { get; } = [".txt", ".tsv", ".json", ".xml"];

    public static TextAsset Read(ContentFile file) => new(file, file.ReadText());
}
