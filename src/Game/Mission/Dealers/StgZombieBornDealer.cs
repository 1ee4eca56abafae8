namespace Linxi.Game;

/// <summary>Spawns the waves of one event, and finishes when all their zombies are dead.</summary>
public sealed partial class StgZombieBornDealer : StgEventDealer
{
    const float testZombiePosInterval = 1, WorldLimit = 10000;

    readonly List<ZombieBornPool> pools;
    readonly List<ZombieAbs> living = [];
    readonly StallDetector stallDetector = new();
    float testZombiePosTimer;

    internal StgZombieBornDealer(List<StgZombieWave> waves)
    {
        pools = waves.ConvertAll(wave => new ZombieBornPool(wave));
        totalCount = pools.Sum(pool => pool.count);
        zombieDealers.Add(this);
    }

    public int totalCount { get; }
    public int deadCount { get; private set; }

    /// <summary>The number of zombies spawned so far, counted by the pools.</summary>
    public int nowCount { get; set; }

    /// <summary>The script waits for its end, though its own event doesn't block.</summary>
    public bool IsBlocking { get; set; }

    /// <summary>Starts waves that a level object releases. They don't affect the event order.</summary>
    public static StgZombieBornDealer StartFromGame(List<StgZombieWave> waves)
    {
        var dealer = new StgZombieBornDealer(waves);
        dealer.Begin(new StgEventZombieBorn(waves), blocksScript: false);
        return dealer;
    }

    /// <summary>Called by a pool for each zombie that it has spawned.</summary>
    public void Register(ZombieAbs zombie)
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
        CountAsDead();
    }

    /// <summary>Counts a zombie as dead without a kill, because it failed to spawn or cannot reach its goal.</summary>
    public void CountAsDead()
    {
        deadCount++;
        FinishIfAllAreDead();
    }

    protected override void Execute() => FinishIfAllAreDead();

    protected override void Tick()
    {
        foreach (var pool in pools)
            pool.Update(this);
        if ((testZombiePosTimer += Time.RealDelta) < testZombiePosInterval) return;
        testZombiePosTimer = 0;
        ResetLostZombies();
        if ((BlocksScript || IsBlocking) && stallDetector.HasStalled(living)) ResolveStall();
    }

    void ResolveStall()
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
            CountAsDead();
        }
    }

    static void ResetLostZombies()
    {
        foreach (var zombie in zombies)
        {
            // Written as a negation, so that NaN counts as lost too.
            if (!Vector3.LessThanOrEqualAll(Vector3.Abs(zombie.Owner.Position), new Vector3(WorldLimit)))
                zombie.Owner.Position = zombie.preAgentPos;
        }
    }

    void FinishIfAllAreDead()
    {
        if (deadCount >= totalCount && zombieDealers.Remove(this)) Finish();
    }
}
