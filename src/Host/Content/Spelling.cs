namespace Linxi.Host;

/// <summary>Finds the name that somebody meant to write.</summary>
public static class Spelling
{
    /// <summary>The end of a message about a wrong name; empty when there is no right one.</summary>
    public static string Hint(string written, IEnumerable<string> known) =>
        known.MinBy(name => Distance(written.ToLowerInvariant(), name.ToLowerInvariant())) is { } nearest && nearest != written
            ? $" (nearest: \"{nearest}\")"
            : "";

    static int Distance(string a, string b)
    {
        int[] row = [.. Enumerable.Range(0, b.Length + 1)];
        for (int i = 1; i <= a.Length; i++)
        {
            int diagonal = row[0]++;
            for (int k = 1; k <= b.Length; k++)
            {
                int replaced = diagonal + (a[i - 1] == b[k - 1] ? 0 : 1);
                diagonal = row[k];
                row[k] = Math.Min(replaced, Math.Min(row[k], row[k - 1]) + 1);
            }
        }
        return row[^1];
    }
}
