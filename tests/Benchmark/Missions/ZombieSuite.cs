/*
 * Times a mission's step as its crowd grows from 30 to 40 zombies and then closes in on the hero,
 * and after that the life of a single body. The stages build on each other in one mission, so
 * their order matters.
 */
namespace Linxi.Benchmark;

sealed class ZombieSuite : ISuite
{
    public IEnumerable<Measurement> Measure()
    {
        using var run = new MissionRun();
        Release(30);
        yield return Measurement.Of("a whole step of a mission in which 30 zombies walk up the street", Engine.Step, budget: 2);
        Release(10);
        yield return Measurement.Of("the same with 40 zombies, whose own step may take 1 ms", Engine.Step, budget: 1);
        // A minute of game time for them to reach the hero, whose health is refilled in each step.
        for (int step = 0; step < 60 * Time.StepsPerSecond; step++)
            StepUnharmed();
        yield return Measurement.Of("the same when they throng round the hero and strike", StepUnharmed, budget: 1);

        var template = PrefabResources.Get("Zombie/mswalker_grey")!;
        yield return Measurement.Of("the body of one more zombie: copy, activate, destroy", () =>
        {
            var body = template.Copy();
            body.Active = true;
            body.DestroyNow();
        });

        void StepUnharmed()
        {
            run.Hero.hp = HeroController.maxHp;
            Engine.Step();
        }

        // Adds to those already there. The types run from 1 to 11 and start over: of 30 zombies,
        // types 1 to 8 come three times and 9 to 11 twice.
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
