/*
 * Holds a number parsed once from the text, or a variable's name that is looked up at each read
 * and gives 0 if missing.
 */
namespace Linxi.Game;

public sealed class FloatParameter : Parameter
{
    readonly float number;

    FloatParameter(string text) : base(text) => number = Variable == null ? Values.Number(text) : 0;

    public static FloatParameter Parse(string text) => new(text);

    public float In(Blackboard blackBoard) => Variable == null ? number : blackBoard[Variable]?.number ?? 0;

    /// <summary>The value without its fraction.</summary>
    public int WholeIn(Blackboard blackBoard) => (int)In(blackBoard);
}
