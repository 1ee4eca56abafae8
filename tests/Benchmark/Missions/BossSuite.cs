/*
 * Finds what a boss costs as a difference: steps with him in the scene, minus steps of the same
 * mission after he is destroyed. For each entry of Bosses, Step builds a small logic graph, starts
 * a mission run with it, warms up and measures both halves.
 */
namespace Linxi.Benchmark;

/// <summary>The time that each boss adds to a step while he attacks the hero.</summary>
sealed class BossSuite : ISuite
{
    // Enough for the boss to arrive and for the code to be compiled.
    const int StepsToWarmUp = 6000;

    const float Budget = 0.1f;
    const int Steps = 1500;

    static readonly (string Body, string Behaviour, string Node)[] Bosses =
    [
        ("ms_butcher", "BossButcher", nameof(ButcherAttackNode)), ("ms_convict", "prisonboss", nameof(PrisonBossAttackNode)),
        ("ms_doctor", "doctorboss", nameof(DoctorMoveToHeroNode)), ("ms_wolfking", "werewolf", nameof(WereWolfMoveToHeroNode)),
        ("ms_cousin", "BossFirehose", nameof(FirehoseBossAttackNode)), ("ms_spider", "jiayeziboss", nameof(JiayeziAttackNode)),
        ("ms_mandarin", "chineseboss", nameof(ChineseBossAttackNode)), ("ms_dumpling", "duanwuboss", nameof(DuanWuAttackNode)),
    ];

    public IEnumerable<Measurement> Measure() => Bosses.Select(boss => Step(boss.Body, boss.Behaviour, boss.Node));

    static Measurement Step(string body, string behaviour, string node)
    {
        // The born node is the start; it brings the boss in and leads on to the attack node, whose
        // type differs from boss to boss.
        string graph = $"""
            <LogicRoot>
              <ZombieBornNode name="born" isStartHere="true" next="attack">
                <ZombieWave type="{body}" behaviour="{behaviour}" at="30 0 0"/>
              </ZombieBornNode>
              <{node} name="attack" attackCount="999"> <ZombiePath/> <Point id="a" at="24 0 0"/> </{node}>
            </LogicRoot>
            """;
        using var run = new MissionRun(Script.Item("Graph") + Script.LongWait, files: ("Prefabs/Item/Graph.xml", graph));
        run.Until(() => LogicRoot.bossInstance != null);
        for (int i = 0; i < StepsToWarmUp; i++)
            StepUnharmed();
        var with = Measurement.Of("", StepUnharmed, iterations: Steps);
        ((Component)LogicRoot.bossInstance!).Owner.DestroyNow();
        // The boss must be gone before this half. If a step takes 0.25 with him and 0.18 without,
        // his row shows 0.07, within the budget of 0.1.
        var without = Measurement.Of("", StepUnharmed, iterations: Steps);
        return new($"{behaviour}: his step", with.Value - without.Value, with.Bytes - without.Bytes, Budget);

        void StepUnharmed()
        {
            // Filled up before each step, so that the hero outlives the thousands of steps of
            // warm-up and measurement.
            run.Hero.hp = HeroController.maxHp;
            Engine.Step();
        }
    }
}
