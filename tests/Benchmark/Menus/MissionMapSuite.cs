/*
 * Opens the mission screen on block 4 with the progress set by hand, then times it at rest, while
 * it turns between maps and while points are chosen. The order counts: the points are looked up
 * after the turns, among those then active in the scene.
 */
namespace Linxi.Benchmark;

/// <summary>The mission screen with points of every kind. A step may take 8 ms for what the player does there.</summary>
sealed class MissionMapSuite : ISuite
{
    const double Budget = 8;

    public IEnumerable<Measurement> Measure()
    {
        using var run = new HeadlessRun(GameSetup.Options());
        Profile.LoadAll();
        SampleCatalogue.Fill();
        ProfileStgData.currentBlock = 4;
        ProfileStgData.GetStgData(0).mainMissionIndex = ProfileStgData.GetStgData(4).mainMissionIndex = 11;
        run.LoadScene(MenuLoader.SceneName);
        run.Play(1);
        Menu.INSTANCE!.Go("missions:4");
        run.Play(1);
        var screen = (MenuMission)Menu.INSTANCE.Top!;

        yield return Measurement.Of("a step of the mission screen at rest", Engine.Step, budget: 0.5);
        // The sign flips before each turn: -1, 1, -1 and so on. The screen goes back and forth and
        // doesn't run on to the last map.
        int by = 1;
        yield return Measurement.Of("a turn to the next mission map", () => Turn(by = -by), Budget);
        run.Play(1);
        var points = Scene.All<MenuMissionPoint>().Where(point => point is { isOpen: true, Owner.ActiveInScene: true }).ToArray();
        int next = 0;
        yield return Measurement.Of("choosing another point on a map", () => Choose(points[next++ % points.Length]), Budget);

        void Turn(int pages)
        {
            screen.Turn(pages);
            Engine.Step();
        }

        static void Choose(MenuMissionPoint point)
        {
            point.MissionClick();
            Engine.Step();
        }
    }
}
