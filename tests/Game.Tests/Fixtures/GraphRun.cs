using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

/// <summary>Missions whose script starts a logic graph that a test has written.</summary>
static class GraphRun
{
    /// <summary>The template "Item/Graph" with these nodes.</summary>
    public static (string Name, string Text) Graph(string nodes) =>
        ("Prefabs/Item/Graph.xml", $"<LogicRoot> {nodes} </LogicRoot>");

    public static MissionRun Playing(string nodes, string events = "") =>
        new(events + Item("Graph") + LongWait, files: Graph(nodes));

    public static LogicNode Node(string name) => Scene.Find(name)!.Require<LogicNode>();
}
