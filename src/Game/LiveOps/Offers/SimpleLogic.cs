using System.Text.RegularExpressions;

namespace Linxi.Game;

/// <summary>
/// Evaluates expressions such as "Festival OR (Block AND 1)" from left to right, without operator precedence. Of two values
/// without an operator the first counts; an invalid expression is false.
/// </summary>
public static class SimpleLogic
{
    const string AND = "AND", OR = "OR";

    /// <param name="conditions">The conditions by their names in the expression.</param>
    public static bool ParseLogic(string message, IReadOnlyDictionary<string, Func<bool>>? conditions = null)
    {
        var tokens = new Queue<string>(seperateString(message));
        return Read(isInBrackets: false) ?? false;

        bool? Read(bool isInBrackets)
        {
            bool? result = null;
            string operation = "";
            while (tokens.TryDequeue(out string? token))
            {
                if (isOperation(token))
                {
                    if (result == null) return null;
                    operation = token;
                    continue;
                }
                var cell = Cell(token);
                bool isBracket = cell.Kind == LogicKind.SEPERATE;
                if (isBracket && !cell.Value) return isInBrackets && operation == "" ? result : null;
                if ((isBracket ? Read(isInBrackets: true) : cell.Value) is not { } value) return null;
                if (result == null) result = value;
                else if (operation != "") result = operation == AND ? result.Value && value : result.Value || value;
                operation = "";
            }
            return isInBrackets || operation != "" ? null : result;
        }

        LogicCell Cell(string token) =>
            token is "(" or ")" ? new(LogicKind.SEPERATE, Separator: token)
            : conditions?.GetValueOrDefault(token) is { } isMet ? new(LogicKind.ACTION, Ask: isMet)
            : new(LogicKind.VALUE, token == "1");
    }

    /// <summary>The names of the conditions in an expression.</summary>
    public static IEnumerable<string> Names(string message) =>
        seperateString(message).Where(token => token is not ("(" or ")" or "0" or "1") && !isOperation(token));

    static IEnumerable<string> seperateString(string message) =>
        Regex.Matches(message, @"[()]|[^()\s]+").Select(match => match.Value);

    static bool isOperation(string token) => token is AND or OR;
}
