namespace Linxi.Game;

/// <summary>Lets the waves of one event be born, and finishes when all their zombies are dead.</summary>
public sealed partial class StgZombieBornDealer : StgEventDealer
{
    const float testZombiePosInterval = 1, EdgeOfTheWorld = 10000;

    readonly List<ZombieBornPool> pools;
    readonly List<ZombieAbs> living = [];
    readonly StallWatch watch = new();
    float testZombiePosTimer;

    internal StgZombieBornDealer(List<StgZombieWave> waves)
    {
        pools = waves.ConvertAll(wave => new ZombieBornPool(wave));
        totalCount = pools.Sum(pool => pool.count);
        zombieDealers.Add(this);
    }

    public int totalCount { get; }
    public int deadCount { get; private set; }

    /// <summary>How many have been born so far; the pools count it.</summary>
    public int nowCount { get; set; }

    /// <summary>Something other than its own event keeps the script waiting for its end.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>Waves that a box or a car releases: their end does not move the script on.</summary>
    public static StgZombieBornDealer StartFromGame(List<StgZombieWave> waves)
    {
        var dealer = new StgZombieBornDealer(waves);
        dealer.Begin(new StgEventZombieBorn(waves), holdsList: false);
        return dealer;
    }

    /// <summary>Takes a zombie that one of its pools has just made.</summary>
    public void Adopt(ZombieAbs zombie)
    {
        zombie.zombieDieDelegate += HandleZombieDie;
        zombies.Add(zombie);
        living.Add(zombie);
        isWanderExist |= zombie is ZombieWander;
    }

    public void HandleZombieDie(ZombieAbs zombie)
    {
        if (!zombies.Remove(zombie)) return;
        living.Remove(zombie);
        lastDieTime = (float)Time.Real;
        zombieDieAct?.Invoke(zombie.typeName);
        CountOut();
    }

    /// <summary>Counts one as dead that nobody has killed: it could not be made, or cannot come.</summary>
    public void CountOut()
    {
        deadCount++;
        FinishIfAllAreDead();
    }

    protected override void Go() => FinishIfAllAreDead();

    protected override void Continue()
    {
        foreach (var pool in pools)
            pool.Update(this);
        if ((testZombiePosTimer += Time.RealDelta) < testZombiePosInterval) return;
        testZombiePosTimer = 0;
        BringBackLostZombies();
        if ((HoldsList || IsAwaited) && watch.HasStalled(living)) EndStall();
    }

    void EndStall()
    {
        foreach (var zombie in living.ToArray())
        {
            if (zombie.IsWaiting)
            {
                zombie.WakeUp();
                continue;
            }
            Log.Warning($"{zombie.typeName} at {zombie.Owner.Position} cannot come, and counts as dead");
            living.Remove(zombie);
            zombies.Remove(zombie);
            zombie.Owner.DestroyNow();
            CountOut();
        }
    }

    static void BringBackLostZombies()
    {
        foreach (var zombie in zombies)
        {
            // Asked this way round, a position that is no number counts as lost too.
            if (!Vector3.LessThanOrEqualAll(Vector3.Abs(zombie.Owner.Position), new Vector3(EdgeOfTheWorld)))
                zombie.Owner.Position = zombie.preAgentPos;
        }
    }

    void FinishIfAllAreDead()
    {
        if (deadCount >= totalCount && zombieDealers.Remove(this)) Finish();
    }
}
