/*
 * Checks the formulas that graphs use, from parsing to the tasks that store their results. The
 * theories call MathParser directly: a valid text gives an object whose Calculate asks a function
 * for each variable, and an invalid one gives null. The last test runs tasks in a graph and reads
 * the results from its blackboard.
 */
namespace Linxi.Game.Tests;

public sealed class FormulaTests
{
    static readonly Dictionary<string, float> variables = new() { ["A1"] = -10, ["A2"] = 400, ["K12"] = 3, ["ab"] = 7 };

    [Theory]
    [InlineData("15+(14*(12+14))", 379)]
    [InlineData("(A2+(A1*(12+14)))@100", 140)]
    [InlineData("(-A1)", 10)]
    [InlineData("-K12*20", -60)]
    [InlineData("-K12+20", 17)]
    [InlineData("-2^2", -4)]
    [InlineData("1+2*3^2", 37)]
    [InlineData("2*3-4*5", -14)]
    [InlineData("1-2-3", -4)]
    [InlineData("2^3^2", 64)]
    [InlineData("12/13*14%15", 12.923f)]
    [InlineData("8/0", 1)]
    [InlineData("7%0.00001", 7)]
    [InlineData("3#5", 3)]
    [InlineData("3@5", 5)]
    [InlineData("10-(-5)", 15)]
    [InlineData("1e3 + a b", 1007)]
    public void A_formula_has_its_value(string formula, float value)
    {
        using var run = new GameRun();
        Assert.Equal(value, MathParser.Parse(formula)!.Calculate(name => variables[name]), 0.001);
    }

    /// <summary>
    /// A sign straight after an operator is refused, though 10-(-5) is valid, and a bracket after a
    /// number does not multiply.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("2*-3")]
    [InlineData("(1+2")]
    [InlineData("1+2)")]
    [InlineData("()")]
    [InlineData(")")]
    [InlineData("1+")]
    [InlineData("2(3)")]
    public void What_is_no_formula_gives_none(string text) => Assert.Null(MathParser.Parse(text));

    [Fact]
    public void Tasks_write_to_variables_but_never_what_is_no_number()
    {
        // 1e38 times 1e38 is beyond the range of a float, so the first task reports an error and
        // small keeps its 2. The next task still runs and makes 4 of it. The list starts with the
        // far object, so its order shows the sorting.
        using var run = new GameRun(GraphRun.Graph("""
            <Variable id="small" number="2"/> <Variable id="big" number="1e38"/> <Variable id="double"/>
            <Variable id="formula" text="big*big"/> <Variable id="all" objects="far|near"/> <Variable id="sorted"/>
            <Object name="far" position="9 0 0"/> <Object name="near" position="1 0 0"/>
            <ActionNode name="tasks" isStartHere="true">
              <SetFloatExpression valueA="$small" stringValue="$formula"/>
              <SetFloatWithAlgorithm valueA="$double" valueB="$small"/>
              <SortListByDistance targetList="$all" saveAs="$sorted"/>
            </ActionNode>
            """)) { ExpectsErrors = true };
        var graph = PrefabResources.Spawn("Item/Graph")!.Require<LogicRoot>();
        graph.Show();
        run.Step();
        Assert.Contains("is no number", Assert.Single(run.TakeErrors()));
        Assert.Equal((2f, 4f), (graph.blackBoard["small"]!.number, graph.blackBoard["double"]!.number));
        Assert.Equal(["near", "far"], graph.blackBoard["sorted"]!.objects.Select(found => found.Name));
    }
}
