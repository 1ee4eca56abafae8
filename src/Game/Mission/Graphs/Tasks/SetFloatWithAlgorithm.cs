/*
 * Reads valueB at each run, so one variable named for both doubles every time: 3, 6, 12. A missing
 * valueB counts as 0.
 */
namespace Linxi.Game;

/// <summary>Sets A to twice B.</summary>
public sealed class SetFloatWithAlgorithm : ActionTask
{
    public VariableParameter valueA, valueB;

    protected override string? Mistake =>
        valueA == null || valueB == null ? "SetFloatWithAlgorithm needs valueA and valueB" : null;

    public override void Execute() => valueA.In(blackBoard)?.number = 2 * (valueB.In(blackBoard)?.number ?? 0);
}
