/*
 * Execute parses the formula, keeps the tree while the text stays the same, and writes the result
 * to valueA.
 */
namespace Linxi.Game;

/// <summary>Sets a variable to the result of a formula, whose syntax <see cref="MathParser"/> explains.</summary>
public sealed class SetFloatExpression : ActionTask
{
    public VariableParameter valueA;
    public TextParameter stringValue;

    string? lastString;
    BCalTree? btr;

    protected override string? Mistake =>
        valueA == null || stringValue == null ? "SetFloatExpression needs valueA and stringValue"
        : stringValue.Variable == null && MathParser.Parse(stringValue.Written) == null
            ? $"\"{stringValue.Written}\" is no formula"
        : null;

    /// <summary>
    /// Adds the names inside a written-out formula, so that validation reports unknown ones; a
    /// formula held in a variable is only known when it runs.
    /// </summary>
    protected override IEnumerable<string> VariablesUsed => stringValue is { Variable: null }
        ? base.VariablesUsed.Concat(MathParser.Parse(stringValue.Written)?.Variables ?? [])
        : base.VariablesUsed;

    Func<string, float> NumberOf => field ??= name => blackBoard[name]?.number ?? 0;

    public override void Execute()
    {
        string formula = stringValue.In(blackBoard);
        // A failed parse is remembered too: the same bad text logs an error at each run without
        // being parsed again.
        if (formula != lastString) (btr, lastString) = (MathParser.Parse(formula), formula);
        if (btr == null) Log.Error($"Parse Data Error:{valueA.Variable}->{formula}");
        else valueA.In(blackBoard)?.number = btr.Calculate(NumberOf);
    }
}
