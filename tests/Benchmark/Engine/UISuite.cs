namespace Linxi.Benchmark;

sealed class UISuite : ISuite
{
    const int Tiles = 250, Moving = 50;

    public IEnumerable<Measurement> Measure()
    {
        var tiles = Enumerable.Range(0, Tiles).Select(i => $"""
            <Object name="{i:000}">
              <Sprite name="back" class="panel" size="52 44"/>
              <Label name="text" class="note" size="11" text="第{i}关">
                {(i < Moving ? "<TweenPosition to='0 8' style='PingPong'/>" : "")}
              </Label>
            </Object>
            """);
        string layout = $"""
            <UICamera>
              <Grid name="grid" cell="56 48" columns="20" centered="true">{string.Concat(tiles)}</Grid>
            </UICamera>
            """;
        using var run = new HeadlessRun(GameSetup.Options(), ("Crowded.xml", layout));
        var screen = Assets.Get<Template>("Crowded")!.Copy().Require<UICamera>();
        yield return Measurement.Of("a step of a screen with 500 widgets, 50 of them moving", Engine.Step, budget: 1);

        yield return Quads.Of("that screen", screen, budget: 2);
    }
}
