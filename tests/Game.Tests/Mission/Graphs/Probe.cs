namespace Linxi.Game.Tests;

/// <summary>A node that counts what the graph does to it, and runs for a number of steps after its first.</summary>
sealed class Probe(int lasts = 0) : LogicNode
{
    public int Starts { get; private set; }
    public int Updates { get; private set; }
    public Action? Acts { get; init; }

    /// <summary>Puts the nodes into a graph of their own and shows it; the returned function tells how often it ended.</summary>
    public static (LogicRoot Graph, Func<int> Ends) Show(params LogicNode[] nodes)
    {
        var graph = new SceneObject("graph").Add<LogicRoot>();
        foreach (var node in nodes)
            new SceneObject("node", graph.Owner).Add(node);
        int ends = 0;
        graph.endDelegate = () => ends++;
        graph.Show();
        return (graph, () => ends);
    }

    protected override void OnUpdateStart()
    {
        Starts++;
        Acts?.Invoke();
        if (lasts == 0) DoFinish();
    }

    protected override void OnUpdate()
    {
        if (++Updates >= lasts) DoFinish();
    }
}
