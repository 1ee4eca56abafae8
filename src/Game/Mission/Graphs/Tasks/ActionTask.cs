namespace Linxi.Game;

/// <summary>Something that an <see cref="ActionNode"/> does to the variables of its graph.</summary>
public abstract class ActionTask : GraphPart
{
    public abstract void Execute();
}
