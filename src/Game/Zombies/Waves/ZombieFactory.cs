namespace Linxi.Game;

/// <summary>Creates the zombie component for a name in the behaviour table.</summary>
public static class ZombieFactory
{
    static readonly Dictionary<string, Func<ZombieAbs>> constructors = new()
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
        ["DogWeak"] = () => new ZombieDogWeak(),
        ["Jumper"] = () => new ZombieJumper(),
        ["Screamer"] = () => new ZombieScreamer(),
        ["Spoiler"] = () => new ZombieSpoiler(),
        ["IronMan"] = () => new ZombieIronMan(),
        ["Reborn"] = () => new ZombieReborn(),
        ["WeaponSlowSpanner"] = () => new ZombieWeaponSpanner(),
        ["crystalPolluter_walk"] = () => new ZombieCrystalPolluter(),
        ["Boss1"] = () => new ZombieBoss1(),
        ["BossButcher"] = () => new ZombieBossButcher(),
        ["werewolf"] = () => new ZombieWereWolf(),
        ["prisonboss"] = () => new ZombiePrisonBoss(),
        ["doctorboss"] = () => new ZombieDoctorBoss(),
        ["jiayeziboss"] = () => new ZombieJiayeziBoss(),
        ["BossFirehose"] = () => new ZombieFirehoseBoss(),
        ["chineseboss"] = () => new ZombieChineseBoss(),
        ["duanwuboss"] = () => new ZombieDuanWuBoss(),
    };

    /// <summary>Returns a component that is not attached to any object yet, or null for an unknown name.</summary>
    public static ZombieAbs? Create(string behaviourName) => constructors.GetValueOrDefault(behaviourName)?.Invoke();
}
