/*
 * Feeds faulty graphs to the loader and checks that the report names the place and the mistake.
 * The theory wraps one faulty node in a small prefab, loads it as a template without running it,
 * and reads the first error. The last test checks a graph together with the stage script that uses
 * it, where the mistake is a place that nobody can walk to.
 */
namespace Linxi.Game.Tests;

/// <summary>Mistakes in a graph's file are named with file and line.</summary>
public sealed class GraphContentTests
{
    /// <summary>
    /// A correct start node, so that in the case with "lost" the unreachable second node is the one
    /// mistake.
    /// </summary>
    const string End = """<EndNode name="end" isStartHere="true"/>""";

    /// <summary>
    /// Where a name is misspelt, the report is expected to offer the nearest known one. The formula
    /// 1+level parses, but fails because its variable does not exist, whereas 2*-3 does not parse
    /// at all.
    /// </summary>
    [Theory]
    [InlineData("""<EndNod name="end" isStartHere="true"/>""", "there is no component EndNod")]
    [InlineData(End + """<EndNode name="lost"/>""", "nothing leads to the node \"lost\"")]
    [InlineData("""<EndNode name="end" isStartHere="true" next="ned"/>""", "nearest: \"end\"")]
    [InlineData("""<SetHeroHpNode name="hp" isStartHere="true" HpScale="$rond"/>""",
        "there is no variable \"rond\" (nearest: \"round\")")]
    [InlineData("""
        <ActionNode name="a" isStartHere="true"> <SetFloatExpression valueA="$round" stringValue="1+level"/> </ActionNode>
        """, "there is no variable \"level\"")]
    [InlineData("""
        <ActionNode name="a" isStartHere="true"> <SetFloatExpression valueA="$round" stringValue="2*-3"/> </ActionNode>
        """, "\"2*-3\" is no formula")]
    [InlineData("""<ActionNode name="a" isStartHere="true"> <SetFloat valueA="round" to="1"/> </ActionNode>""",
        "expected a variable, such as $round")]
    [InlineData("""<PrefabBornNode name="box" isStartHere="true" prefabName="Item/OilBx"/>""", "nearest: \"Item/OilBox\"")]
    [InlineData("""
        <ConversationNode name="talk" isStartHere="true"> <Say who="talk_survivor" words="misspelt"/> </ConversationNode>
        """, "there is no word \"misspelt\"")]
    [InlineData("""
        <ZombieBornNode name="a" isStartHere="true"> <ZombieWave type="mswalker_gray" behaviour="WalkerSlow"/> </ZombieBornNode>
        """, "nearest: \"mswalker_grey\"")]
    [InlineData("""<ConditionNode name="if" isStartHere="true"/>""", "it needs a condition")]
    [InlineData("""<CameraDragFocusNode name="view" isStartHere="true"/>""", "it needs a ZombiePath")]
    public void A_mistake_in_a_graph_is_reported_with_its_line(string node, string mistake)
    {
        using var run = new GameRun(("Prefabs/Item/Faulty.xml", $"<LogicRoot>\n<Variable id=\"round\"/>\n{node}\n</LogicRoot>"));
        run.ExpectsErrors = true;
        Assets.Get<Template>("Item/Faulty");
        string error = run.TakeErrors()[0];
        Assert.Contains("Faulty.xml:3: ", error);
        Assert.Contains(mistake, error);
    }

    [Fact]
    public void A_script_names_the_places_of_its_graphs_where_nobody_can_walk()
    {
        const string Nodes = """
            <HeroMoveNode name="walk" isStartHere="true" heroMovePosition="20 0 40" next="wave"/>
            <ZombieBornNode name="wave"> <ZombieWave type="mswalker_grey" behaviour="WalkerSlow" at="20 0 60"/> </ZombieBornNode>
            """;
        using var run = new GameRun((MissionRun.ScriptFile, Script.Whole(Script.Item("Graph"))), GraphRun.Graph(Nodes));
        // The spawn place is reported before the hero's goal, although the goal comes first in the
        // graph. The comparison depends on this order.
        Assert.Equal(["nobody can walk to <20, 0, 60>", "nobody can walk to <20, 0, 40>"],
            StageScriptChecks.Mistakes(StageScriptChecks.Read("Test")));
    }
}
