namespace Linxi.Game;

// State shared by all waves of the current mission: the living zombies and the kill counters.
public sealed partial class StgZombieBornDealer
{
    public const float continuousKillInterval = 5;
    const float WakeUpInterval = 0.5f, WakeUpDistance = 40, DogNotifyDistance = 10;

    public static readonly List<StgZombieBornDealer> zombieDealers = [];
    public static readonly List<ZombieAbs> zombies = [];

    /// <summary>Whether there may be idle zombies to wake.</summary>
    public static bool isWanderExist;

    /// <summary>Real time of the last death, for kill streaks.</summary>
    public static float lastDieTime = float.NegativeInfinity;

    public static int continuousKillCount;

    /// <summary>Multiplies the health of every new zombie.</summary>
    public static float hpMul = 1;

    public static int normalKillCount, specialKillCount, normalHeadshotCount, specialHeadshotCount;
    public static int actScore, actScoreOther;

    /// <summary>The mission's extra score for a headshot, and for each kill of a streak that earns a medal.</summary>
    public static int headshotBonus, streakBonus;

    static float lastWakeUpTime = float.NegativeInfinity;

    /// <summary>Raised with the type name of each zombie that dies.</summary>
    public static event Action<string>? zombieDieAct;

    public static event Action? zombieHeadShotAct;

    public static void Clear()
    {
        zombieDealers.Clear();
        zombies.Clear();
        StallDetector.Reset();
        zombieDieAct = null;
        zombieHeadShotAct = null;
        hpMul = 1;
        normalKillCount = specialKillCount = normalHeadshotCount = specialHeadshotCount = 0;
        actScore = actScoreOther = headshotBonus = streakBonus = continuousKillCount = 0;
        lastDieTime = lastWakeUpTime = float.NegativeInfinity;
        isWanderExist = false;
        GameMenuContinuousKillEffect.cashReward = 0;
    }

    public static void ShootHead() => zombieHeadShotAct?.Invoke();

    /// <summary>True when neither the script nor a running graph has more waves to start.</summary>
    public static bool IsLastZombieEvent() => !Scene.All<LogicRoot>().Exists(graph => graph.HasWavesToCome())
        && !Hero.stgData.evtList.Skip(Hero.eventIndex)
            .Any(next => next is StgEventZombieBorn or StgEventPrefabBorn { Waves.Count: > 0 });

    /// <summary>The zombies of all started waves that aren't dead, including those not spawned yet.</summary>
    public static int WaveZombieRemain()
    {
        int remaining = 0;
        foreach (var dealer in zombieDealers)
            remaining += dealer.totalCount - dealer.deadCount;
        return remaining;
    }

    /// <summary>Wakes the idle zombies that hear the hero; those farther away wait for a later call.</summary>
    public static void WakeUpAllZombies()
    {
        if (!isWanderExist || Time.Real - lastWakeUpTime < WakeUpInterval) return;
        lastWakeUpTime = (float)Time.Real;
        isWanderExist = false;
        foreach (var zombie in zombies)
        {
            if (Vector3.Distance(zombie.Owner.Position, Hero.Owner.Position) <= WakeUpDistance) zombie.WakeUp();
            else isWanderExist = true;
        }
    }

    /// <summary>Notifies the pack around a position that one of its dogs has died.</summary>
    public static void NotifyAllDogsDie(Vector3 position)
    {
        foreach (var dog in zombies.OfType<ZombieDogWeak>())
            if (Vector3.Distance(dog.Owner.Position, position) <= DogNotifyDistance) dog.NotifyDogDie();
    }
}
