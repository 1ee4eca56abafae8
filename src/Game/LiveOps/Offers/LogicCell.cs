namespace Linxi.Game;

public enum LogicKind { VALUE, ACTION, SEPERATE }

/// <summary>One token of a logical expression: a value, a condition that is evaluated only when needed, or a bracket.</summary>
public sealed record LogicCell(LogicKind Kind, bool IsTrue = false, Func<bool>? Ask = null, string Separator = "")
{
    /// <summary>The value of the token. For a bracket, whether it opens.</summary>
    public bool Value => Kind switch
    {
        LogicKind.ACTION => Ask!(),
        LogicKind.SEPERATE => Separator == "(",
        _ => IsTrue,
    };
}
