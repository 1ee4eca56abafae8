namespace Linxi.Game;

/// <summary>Cancels other nodes, and keeps them from running while it waits for its delay.</summary>
public sealed class ForceStopNode : LogicNode
{
    public List<LogicNode> stopNodes = [];

    internal void StopTargets()
    {
        foreach (var node in stopNodes)
            node.ForceStop();
    }

    protected override void OnUpdateStart()
    {
        StopTargets();
        DoFinish();
    }
}
