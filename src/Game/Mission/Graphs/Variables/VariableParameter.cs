namespace Linxi.Game;

/// <summary>A parameter that can only be a variable, because a task writes to it or needs a list.</summary>
public sealed class VariableParameter : Parameter
{
    VariableParameter(string text) : base(text)
    {
        if (Variable == null) throw new FormatException("a variable, such as $round");
    }

    public static VariableParameter Parse(string text) => new(text);

    public Variable? In(Blackboard blackBoard) => blackBoard[Variable!];
}
