namespace Linxi.Game;

/// <summary>A question that a <see cref="ConditionNode"/> asks.</summary>
public abstract class ConditionTask : GraphPart
{
    public abstract bool Check();
}
