namespace Linxi.Game;

/// <summary>Spawns the waves of one event, and finishes when all their zombies are dead.</summary>
public sealed partial class StgZombieBornDealer : StgEventDealer
{
    const float TestZombiePosInterval = 1, WorldLimit = 10000;

    readonly List<ZombieBornPool> pools;
    readonly List<ZombieAbs> living = [];
    readonly StallDetector stallDetector = new();
    float testZombiePosTimer;

    internal StgZombieBornDealer(List<StgZombieWave> waves, float hardValue = 1)
    {
        pools = waves.ConvertAll(wave => new ZombieBornPool(wave, hardValue));
        totalCount = pools.Sum(pool => pool.count);
        zombieDealers.Add(this);
    }

    public int totalCount { get; private set; }
    public int deadCount { get; private set; }

    /// <summary>The number of zombies spawned so far, counted by the pools.</summary>
    public int nowCount { get; set; }

    /// <summary>Whether the mission waits for the death of these zombies, though their own event doesn't block.</summary>
    public bool IsBlocking { get; set; }

    /// <summary>Whether each wave waits until the one before it has spawned, instead of spawning beside it.</summary>
    public bool isInTurn { get; set; }

    /// <summary>Asked in every step. Once it returns false, the remaining zombies never spawn.</summary>
    public Func<bool>? canSpawn { get; set; }

    /// <summary>Called for each zombie that has spawned.</summary>
    public Action<ZombieAbs>? zombieBorn { get; set; }

    /// <summary>Called once, when the last zombie has spawned.</summary>
    public Action? spawnEnd { get; set; }

    /// <summary>Called once, when all zombies are dead.</summary>
    public Action? deathEnd { get; set; }

    protected override string Missing => $"{deadCount} of {totalCount} dead; alive: "
        + string.Join(", ", living.Select(static zombie => $"{zombie.typeName} at {zombie.Owner.Position}"));

    /// <summary>Starts waves that a level object or a graph releases. They don't affect the event order.</summary>
    /// <param name="hardValue">Multiplies the health of the zombies.</param>
    public static StgZombieBornDealer StartFromGame(List<StgZombieWave> waves, float hardValue = 1)
    {
        var dealer = new StgZombieBornDealer(waves, hardValue);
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

    public void StopSpawning()
    {
        spawnEnd = null;
        totalCount -= pools.Sum(pool => pool.count - pool.nowCount);
        pools.Clear();
        FinishIfAllAreDead();
    }

    protected override void Execute() => FinishIfAllAreDead();

    protected override void Tick()
    {
        if (canSpawn?.Invoke() == false) StopSpawning();
        Spawn();
        if ((testZombiePosTimer += Time.RealDelta) < TestZombiePosInterval) return;
        testZombiePosTimer = 0;
        ResetLostZombies();
        if (!CameraTakeover.IsRunning && stallDetector.HasStalled(living) && (BlocksScript || IsBlocking)) ResolveStall();
    }

    void Spawn()
    {
        bool isComplete = true;
        foreach (var pool in pools)
        {
            pool.Update(this);
            isComplete &= pool.nowCount >= pool.count;
            if (isInTurn && !isComplete) return;
        }
        if (isComplete) EndSpawning();
    }

    void EndSpawning()
    {
        var end = spawnEnd;
        spawnEnd = null;
        end?.Invoke();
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
            // The graph of a boss may keep him waiting for as long as it likes.
            if (zombie is ZombieBoss) continue;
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
        if (deadCount < totalCount || !zombieDealers.Remove(this)) return;
        Finish();
        EndSpawning();
        deathEnd?.Invoke();
    }
}
