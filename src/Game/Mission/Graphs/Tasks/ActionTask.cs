namespace Linxi.Game;

/// <summary>A change that an <see cref="ActionNode"/> makes to the variables of its graph.</summary>
public abstract class ActionTask : GraphPart
{
    public abstract void Execute();
}
