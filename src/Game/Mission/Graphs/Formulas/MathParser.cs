namespace Linxi.Game;

/// <summary>
/// Parses formulas such as "(round+1)*20@100". "+" and "-" bind less than all other operators, and equals are grouped from the
/// left. A "-" may only begin a formula or a bracket.
/// </summary>
public static class MathParser
{
    const string Sums = "+-", Products = "*/^%@#";

    /// <summary>Splits a formula into tokens. Blanks are ignored, even within a name.</summary>
    public static List<string> ParseString(string data)
    {
        var tokens = new List<string>();
        data = data.Replace(" ", "");
        int start = 0;
        for (int i = 0; i <= data.Length; i++)
        {
            if (i < data.Length && !$"{Sums}{Products}()".Contains(data[i])) continue;
            if (i > start) tokens.Add(data[start..i]);
            if (i < data.Length) tokens.Add(data[i].ToString());
            start = i + 1;
        }
        return tokens;
    }

    /// <summary>Parses a formula. Returns null if it is invalid.</summary>
    public static BCalTree? Parse(string data)
    {
        var tokens = new Queue<string>(ParseString(data));
        var tree = Expression(tokens, above: 0, begins: true);
        return tokens.Count == 0 ? tree : null;
    }

    static int Priority(Queue<string> tokens) =>
        !tokens.TryPeek(out string? next) || next.Length != 1 ? 0
        : Sums.Contains(next[0]) ? 1
        : Products.Contains(next[0]) ? 2
        : 0;

    /// <summary>Parses operations for as long as the next operator has a priority above the given one.</summary>
    static BCalTree? Expression(Queue<string> tokens, int above, bool begins)
    {
        bool hasNothingBefore = begins && Priority(tokens) > 0;
        if (hasNothingBefore && tokens.Peek() != "-") Log.Warning($"treeNode error:{tokens.Peek()}");
        var left = hasNothingBefore ? BCalTree.Leaf("0") : Operand(tokens);
        while (left != null && Priority(tokens) is var priority && priority > above)
        {
            char operation = tokens.Dequeue()[0];
            var right = Expression(tokens, priority, begins: false);
            left = right == null ? null : BCalTree.Operation(operation, left, right);
        }
        return left;
    }

    static BCalTree? Operand(Queue<string> tokens)
    {
        if (Priority(tokens) > 0 || !tokens.TryDequeue(out string? token) || token == ")") return null;
        if (token != "(") return BCalTree.Leaf(token);
        var inner = Expression(tokens, above: 0, begins: true);
        return tokens.TryDequeue(out string? close) && close == ")" ? inner : null;
    }
}
