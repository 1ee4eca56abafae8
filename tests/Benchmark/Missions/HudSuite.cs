/*
 * Times the HUD alone: with a crowd behind the hero and a line of talk begun, Measure calls the
 * step hooks of the HUD's components itself, so the rest of the mission isn't counted. The camera
 * of the same HUD then goes to Quads.
 */
namespace Linxi.Benchmark;

sealed class HudSuite : ISuite
{
    public IEnumerable<Measurement> Measure()
    {
        string crowdBehind = Script.Zombies(Script.Wave("-8,0,0", count: 30, range: 4));
        using var run = new MissionRun(crowdBehind, Script.Goal(StgType.TKill, 30), weapons: "AK47,M21");
        run.Until(() => StgZombieBornDealer.zombies.Count == 30);
        var hud = GameMenu.INSTANCE!;
        hud.talkController.Talk("They are right behind you.");
        run.Step();

        var parts = hud.Owner.GetAllBelow<Component>().Where(part => part is not GameMenuTalkView).ToArray();
        yield return Measurement.Of("a step of the HUD with arrows to 30 zombies", budget: 0.5, action: () =>
        {
            // The Step hooks all run before the first LateStep, so the late ones see what the
            // others have set.
            foreach (var part in parts)
                part.Call(Hook.Step);
            foreach (var part in parts)
                part.Call(Hook.LateStep);
        });

        yield return Quads.Of("that HUD", hud.uiCamera);
    }
}
