namespace Linxi.Game.Tests;

public sealed class BystanderTests
{
    [Fact]
    public void The_survivor_gestures_only_to_his_own_lines_and_ducks_when_a_zombie_comes()
    {
        using var run = new MissionRun(Script.Item("Survivor", at: "5,0,-2", blocks: false)
            + Script.Talk("||4|talk_radio|Town_00_07_talk1", "||2|talk_survivor|Town_00_07_talk2")
            + Script.Zombies(Script.Wave("36,0,0")));
        var clips = Assert.Single(Scene.All<Bystander>()).Owner.Require<ClipPlayer>();

        foreach (string act in new[] { "Idle", "Talk", "Idle", "Scared" })
            run.Until(() => clips.IsPlaying(act), what: act);
    }
}
