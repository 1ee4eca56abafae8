namespace Linxi.Game;

/// <summary>The kind of zombie for each name in the behaviour table.</summary>
public static class ZombieKinds
{
    static readonly Dictionary<string, Func<ZombieAbs>> kinds = new()
    {
        ["WalkerSlow"] = () => new ZombieWalkerSlow(),
        ["WalkerFast"] = () => new ZombieWalkerFast(),
        ["WalkSlowFixed"] = () => new ZombieWalkerSlowFixed(),
        ["WalkFastFixed"] = () => new ZombieWalkerFastFixed(),
        ["FatSlow"] = () => new ZombieFatSlow(),
        ["FatFast"] = () => new ZombieFatFast(),
        ["NurseSlow"] = () => new ZombieNurseSlow(),
        ["NurseFast"] = () => new ZombieNurseFast(),
        ["WanderSlow"] = () => new ZombieWander(),
        ["WanderFast"] = () => new ZombieWanderFast(),
        ["Eat"] = () => new ZombieEat(),
        ["Lay"] = () => new ZombieLay(),
        ["Door"] = () => new ZombieDoor(),
        ["Crawl"] = () => new ZombieCrawl(),
        ["Crouch"] = () => new ZombieCrouch(),
        ["Fall"] = () => new ZombieFall(),
        ["FallCrawl"] = () => new ZombieFallCrawl(),
        ["FallStand"] = () => new ZombieFallStand(),
    };

    /// <summary>
    /// Special enemies and bosses that the game doesn't have yet. A walker comes instead, so that any script plays.
    /// </summary>
    static readonly string[] planned =
    [
        "DogWeak", "Jumper", "Screamer", "Spoiler", "IronMan", "Reborn", "WeaponSlowSpanner", "crystalPolluter_walk", "Boss1",
        "werewolf", "BossButcher", "prisonboss", "jiayeziboss", "doctorboss", "chineseboss", "duanwuboss", "BossFirehose",
    ];

    /// <summary>A component that is on no object yet; none for a name that means nothing.</summary>
    public static ZombieAbs? Make(string behaviourName)
    {
        if (kinds.TryGetValue(behaviourName, out var make)) return make();
        if (!planned.Contains(behaviourName)) return null;
        Log.Warning($"There is no {behaviourName} yet: a slow walker comes instead");
        return new ZombieWalkerSlow();
    }
}
