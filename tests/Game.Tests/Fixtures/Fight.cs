namespace Linxi.Game.Tests;

/// <summary>Helpers for tests with zombies: the numbers of the behaviour table, a mission with one zombie, and shots.</summary>
static class Fight
{
    public const int Walker = 1, Runner = 2, Sprinter = 4, FatWalker = 5, Wanderer = 9, Eater = 11, Sleeper = 12, BehindDoor = 13;
    public const int Dog = 19, Jumper = 20, Screamer = 21, Spoiler = 22, IronMan = 23, Reborn = 24, Spanner = 25, Polluter = 26;
    public const int Thrower = 27;
    public const int Crawler = 14, Croucher = 15, Faller = 16, FallCrawler = 17, FallStander = 18;

    public static readonly Vector2 Head = new(0, 1), Trunk = Vector2.Zero;

    public static List<ZombieAbs> Zombies => StgZombieBornDealer.zombies;

    /// <summary>A mission whose only zombie has just taken its first step.</summary>
    public static MissionRun Against(int behaviour, out ZombieAbs zombie, string at = "14,0,0", int type = 1, int seed = 0)
    {
        var run = new MissionRun(Script.Zombies(Script.Wave(at, 1, type, behaviour), delay: 1) + Script.LongWait, seed: seed);
        run.UntilBorn(1);
        run.Step();
        zombie = Zombies.Single();
        return run;
    }

    /// <summary>A hit from the front that never fails to burst a head.</summary>
    public static void Shoot(this ZombieAbs zombie, Vector2 part, float damage) =>
        zombie.Hit(damage, part, Vector2.UnitY, basePower: 2);

    public static void Kill(this ZombieAbs zombie) => zombie.Hit(9999, Trunk, Vector2.Zero, basePower: 0);

    /// <summary>Aims at the nearest living enemy's head and shoots, until the condition holds.</summary>
    public static void ShootHeadsUntil(this MissionRun run, Func<bool> done) => run.Until(() =>
    {
        var nearest = Zombies.Where(zombie => zombie.hp > 0).MinBy(zombie => zombie.DistanceToGoal);
        if (nearest != null && run.PointAt(nearest.zombieHeadCollider!.Bounds.Center) < 0.5f) run.Tap(Key.MouseLeft);
        return done();
    });

    public static float HeadHeight(this ZombieAbs zombie) =>
        zombie.anim.Bone(HumanoidBone.Head)!.Position.Y - zombie.Owner.Position.Y;
}
