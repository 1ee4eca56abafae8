namespace Linxi.Game;

public sealed class TextParameter : Parameter
{
    TextParameter(string text) : base(text) => Written = text;

    /// <summary>The text as it stands in the file, "$" included.</summary>
    public string Written { get; }

    public static TextParameter Parse(string text) => new(text);

    public string In(Blackboard blackBoard) => Variable == null ? Written : blackBoard[Variable]?.text ?? "";
}
