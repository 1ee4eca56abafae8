namespace Linxi.Game;

/// <summary>Executes the tasks on its object, in their order.</summary>
public sealed class ActionNode : LogicNode
{
    protected override void OnUpdateStart()
    {
        foreach (var part in Owner.Components)
            (part as ActionTask)?.Execute();
        DoFinish();
    }
}
