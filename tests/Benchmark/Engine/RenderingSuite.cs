namespace Linxi.Benchmark;

sealed class RenderingSuite : ISuite
{
    const int Crowd = 30, FramesToSettle = 180;
    const int FirstSpecialType = 20;

    public IEnumerable<Measurement> Measure()
    {
        yield return Frame("the empty street", "City01Night", bodies: 0, scale: 1);
        yield return Frame("30 zombies in the street", "City01Night", Crowd, scale: 1);
        yield return Frame("the same at the scale it finds", "City01Night", Crowd, scale: null, Display.ThirtyFps);
        yield return Frame("30 zombies on a bare floor", "_studio", Crowd, scale: 1);
        yield return Frame("100 zombies on a bare floor", "_studio", bodies: 100, scale: 1);
    }

    /// <param name="scale">The fixed render scale, or null to let the dynamic one settle first.</param>
    static Measurement Frame(string what, string scene, int bodies, float? scale, double? budget = null)
    {
        using var run = new HeadlessRun(GameSetup.Options());
        using var display = new Display();
        if (scale is { } fixedScale) RenderScale.Fix(fixedScale);
        new ScenePreview { Scene = scene }.Open();
        run.Step(3);
        SpawnCrowd(bodies);

        display.Settle(FramesToSettle);
        RenderScale.Fix(RenderScale.Value);
        return display.Measure(what, budget);
    }

    // Rows of five, from striking distance on; the sixth is where waves start.
    static void SpawnCrowd(int bodies)
    {
        ZombieTypeManager.LoadAll();
        var common = ZombieTypeManager.typeItems.Where(item => item.type < FirstSpecialType).ToList();
        for (int i = 0; i < bodies; i++)
        {
            var position = new Vector3(7 + i / 5 * 5 + i % 2, 0, (i % 5 - 2) * 2.2f + i / 5 % 2);
            var body = new SceneObject("zombie") { Position = position, Euler = new(0, -90, 0) };
            body.Add(new Model { Path = Assets.Get<ModelAsset>("Zombie/" + common[i % common.Count].name) }).BuildChildren();
            var player = body.Add(new ClipPlayer { Clips = Assets.Get<ClipSet>("Zombie"), Loops = ["Walk"], First = "Walk" });
            player["Walk"].Time = i * 0.13f;
            body.Add<BlobShadow>();
        }
    }
}
