/*
 * Times a step of a mission with a mixed crowd. Measure first sets up four people, then releases
 * walkers, dogs and the special kinds, and lets the mission play on before it measures.
 */
namespace Linxi.Benchmark;

sealed class SpecialZombieSuite : ISuite
{
    static readonly (int Type, int Behaviour)[] Kinds =
        [(20, 26), (22, 23), (23, 20), (24, 21), (25, 22), (26, 24), (27, 25), (28, 27)];

    static readonly string[] People = ["Pistol", "MachineGun", "Porter", "Wounded"];

    public IEnumerable<Measurement> Measure()
    {
        using var run = new MissionRun();
        // The four stand side by side, at z = -3, -1, 1 and 3.
        foreach (var (index, name) in People.Index())
            Protect(name, new(60, 0, 2 * index - 3));
        Release(30, _ => (1, 1));
        Release(6, _ => (21, 19));
        Release(Kinds.Length, index => Kinds[index]);
        // A mission would have loaded all that they need; here each first blow does.
        run.Play(25);
        yield return Measurement.Of("a step with 30 walkers, 6 dogs, one of each special kind and 4 people", () =>
        {
            // Filled up before each step, so that the blows can't add up and end the mission.
            run.Hero.hp = HeroController.maxHp;
            Engine.Step();
        }, budget: 2);
    }

    static void Protect(string name, Vector3 place)
    {
        var person = PrefabResources.Spawn("Item/ZombieTargetPerson" + name, place)!.Require<ZombieTarget>();
        person.behaviour = "1000000";
        person.targetPos = new Vector3(0, 0, place.Z);
        person.Show();
    }

    /// <summary>
    /// Makes a wave of exactly one zombie for each index, so that kind can choose type and
    /// behaviour one by one.
    /// </summary>
    static void Release(int count, Func<int, (int Type, int Behaviour)> kind) =>
        StgZombieBornDealer.StartFromGame([.. Enumerable.Range(0, count).Select(index => new StgZombieWave
        {
            type = kind(index).Type, behaviour = kind(index).Behaviour,
            minCount = 1, maxCount = 1, position = new(90, 0, 0), range = 6,
        })]);
}
