/*
 * Copies the number as it is at this moment; if the target variable is missing, the blackboard
 * logs that and nothing is written.
 */
namespace Linxi.Game;

/// <summary>Sets a variable to a number.</summary>
public sealed class SetFloat : ActionTask
{
    public VariableParameter valueA;
    public FloatParameter to;

    protected override string? Mistake => valueA == null || to == null ? "SetFloat needs valueA and to" : null;

    public override void Execute() => valueA.In(blackBoard)?.number = to.In(blackBoard);
}
