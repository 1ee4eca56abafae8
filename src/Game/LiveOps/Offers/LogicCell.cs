namespace Linxi.Game;

public enum LogicKind { VALUE, ACTION, SEPERATE }

/// <summary>One part of a logical expression: a value, a question that is asked when it matters, or a bracket.</summary>
public sealed record LogicCell(LogicKind Kind, bool IsTrue = false, Func<bool>? Ask = null, string Separator = "")
{
    /// <summary>Of a bracket: whether it opens.</summary>
    public bool Value => Kind switch
    {
        LogicKind.ACTION => Ask!(),
        LogicKind.SEPERATE => Separator == "(",
        _ => IsTrue,
    };
}
