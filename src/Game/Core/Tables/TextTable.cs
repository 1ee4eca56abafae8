namespace Linxi.Game;

/// <summary>A table of separated values, one row a line.</summary>
public sealed class TextTable(TextAsset asset, char separator) : Table(asset.File)
{
    readonly string[][] rows =
        [.. asset.Text.TrimEnd('\r', '\n').Split('\n').Select(line => Fields(line.TrimEnd('\r'), separator))];

    public int Count => rows.Length;

    public static TextTable? Open(string path, char separator) => Find(path) is { } asset ? new(asset, separator) : null;

    /// <summary>The fields of a line; empty for an empty line or one past the end.</summary>
    public string[] Row(int line) => line < rows.Length ? rows[line] : [];

    /// <summary>Reads a number. A field that is missing or no number is reported and counts as 0.</summary>
    public float Number(int line, int column)
    {
        string? field = Row(line).ElementAtOrDefault(column);
        if (Values.NumberOrNull(field) is { } number) return number;
        Report(line, $"expected a number in column {column + 1}, found \"{field}\"");
        return 0;
    }

    static string[] Fields(string line, char separator) => line.Length == 0 ? [] : line.Split(separator);
}
