/*
 * Times a mission's step with 30 zombies, with 40, and with all of them round the hero, then the
 * copying and destroying of one body. It starts a bare mission from a stage script of its own, and
 * all stages share that game, so their order matters. Each Row.Of runs its work 600 times, half of
 * them untimed, which moves the game on as well.
 */
namespace Linxi.Benchmark;

sealed class ZombieSuite : ISuite
{
    const string Street = """
        <ROOT><H><T>0</T><E>0</E><C>0</C><M>City01Night</M></H><ES>
          <E Type="0"><EB>1</EB><ED>0</ED><P>0,0,0</P><A>0,90,0</A></E>
          <E Type="40"><EB>1</EB><ED>0</ED><P>0,0,0</P><A>0,0,0</A><N>EventDelay</N><B>9999</B></E>
        </ES></ROOT>
        """;

    public IEnumerable<Row> Measure()
    {
        using var run = new HeadlessRun(GameSetup.Options(), ("bundles/_StgDatas_0/Street.xml", Street));
        Profile.LoadAll();
        // The configuration's name has to match the name of the script file that was handed to the
        // game above.
        new MissionChoice(0, CMissionName.MainLine, 0, new StgDataConfigure { configureName = "Street" }).Start(["M629"]);
        // Zombies are released only once the hero exists and the loading screen has gone.
        run.Until(() => HeroController.INSTANCE != null && Scene.All<LoadingScreen>().Count == 0);

        Release(30);
        yield return Row.Of("a whole step of a mission in which 30 zombies walk up the street", Engine.Step, budget: 2);
        Release(10);
        yield return Row.Of("the same with 40 zombies, whose own step may take 1 ms", Engine.Step, budget: 1);
        for (int step = 0; step < 60 * Time.StepsPerSecond; step++)
            StepUnharmed();
        yield return Row.Of("the same when they throng round the hero and strike", StepUnharmed, budget: 1);

        // Fetched outside the timed work, so that loading the prefab doesn't count.
        var template = PrefabResources.Get("Zombie/mswalker_grey")!;
        yield return Row.Of("the body of one more zombie: copy, activate, destroy", () =>
        {
            var body = template.Copy();
            body.Active = true;
            body.DestroyNow();
        });

        // Restores the hero's health before the step, so that he outlives a minute of blows and
        // the measurement after it.
        static void StepUnharmed()
        {
            HeroController.INSTANCE!.hp = HeroController.maxHp;
            Engine.Step();
        }

        // The second call adds its ten to the 30 already there. Types go round from 1 to 11, so
        // index 11 is type 1 again.
        void Release(int count)
        {
            StgZombieBornDealer.StartFromGame([.. Enumerable.Range(0, count).Select(index => new StgZombieWave
            {
                type = index % 11 + 1, behaviour = 1, minCount = 1, maxCount = 1, position = new(92, 0, 0), range = 6,
            })]);
            run.Play(3);
        }
    }
}
