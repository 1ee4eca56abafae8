namespace Linxi.Game.Tests;

/// <summary>A mission whose graph has spawned a boss and goes on with the nodes of a test.</summary>
static class BossFight
{
    static readonly Dictionary<string, string> bodies = new()
    {
        ["BossButcher"] = "ms_butcher", ["doctorboss"] = "ms_doctor", ["prisonboss"] = "ms_convict", ["werewolf"] = "ms_wolfking",
        ["chineseboss"] = "ms_mandarin", ["duanwuboss"] = "ms_dumpling", ["BossFirehose"] = "ms_cousin",
        ["jiayeziboss"] = "ms_spider",
    };

    public static ZombieBoss Boss => (ZombieBoss)LogicRoot.bossInstance!;

    /// <summary>Whether nothing holds the hero, and no effect is left on the screen or in the sound.</summary>
    public static bool IsCalm(this MissionRun run) => run.IsQuiet()
        && ScreenEffect.INSTANCE!.PeekEffect == CEffect.NoEffect
        && GameMenu.INSTANCE!.gameController.canControl.IsOpen && run.Rig.canMove.IsOpen;

    /// <summary>Whether nobody roars, hums or shakes the view.</summary>
    public static bool IsQuiet(this MissionRun run) =>
        new[] { run.Rig.cameraShake, run.Rig.gunShake, GameMenu.INSTANCE!.camShake }.All(shake => !shake.On)
        && Scene.All<BossFaceAir>().TrueForAll(air => !air.meshRender.Owner.Active)
        && Scene.All<BossBall>().Count == 0
        && Scene.All<LoopAudioAssist>().TrueForAll(loop => loop.Owner.Get<AudioSource>() is not { IsPlaying: true, Loop: true });

    /// <param name="nodes">The nodes of the graph. The first of them is called "first".</param>
    public static MissionRun Begin(string nodes, string behaviour = "BossButcher", int at = 30)
    {
        string born = $"""
            <ZombieBornNode name="born" isStartHere="true" next="first">
              <ZombieWave type="{bodies[behaviour]}" behaviour="{behaviour}" at="{at} 0 0"/>
            </ZombieBornNode>
            """;
        var run = new MissionRun(Script.Item("Graph") + Script.Item("EventDelay", "6"), files: GraphRun.Graph(born + nodes));
        run.Until(() => LogicRoot.bossInstance != null);
        return run;
    }

    /// <summary>Kills a boss with many hits, as no single one can.</summary>
    public static void KillBoss(this ZombieBoss boss)
    {
        for (int hits = 0; boss.hp > 0 && hits < 1000; hits++)
            boss.Shoot(Fight.Trunk, 9999);
    }
}
