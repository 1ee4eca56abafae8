namespace Linxi.Host;

/// <summary>"Did you mean" hints for misspelt names.</summary>
public static class Spelling
{
    /// <summary>The end of a message about an unknown name: the known name with the least edit distance, if any.</summary>
    public static string Hint(string typed, IEnumerable<string> known) =>
        known.MinBy(name => EditDistance(typed.ToLowerInvariant(), name.ToLowerInvariant())) is { } nearest && nearest != typed
            ? $" (nearest: \"{nearest}\")"
            : "";

    static int EditDistance(string a, string b)
    {
        int[] row = [.. Enumerable.Range(0, b.Length + 1)];
        for (int i = 1; i <= a.Length; i++)
        {
            int diagonal = row[0]++;
            for (int k = 1; k <= b.Length; k++)
            {
                int substitution = diagonal + (a[i - 1] == b[k - 1] ? 0 : 1);
                diagonal = row[k];
                row[k] = Math.Min(substitution, Math.Min(row[k], row[k - 1]) + 1);
            }
        }
        return row[^1];
    }
}
