namespace Linxi.Game;

/// <summary>Spawns the zombies of one wave at random intervals and positions within its square.</summary>
public sealed class ZombieBornPool
{
    const float SpawnHeight = 0.3f;

    readonly StgZombieWave wave;
    readonly float hardValue;
    readonly ZombieTypeItem? typeItem;
    readonly ZombieBehaviourItem? behaviourItem;
    float spawnTimer;

    /// <param name="hardValue">Multiplies the health of its zombies.</param>
    public ZombieBornPool(StgZombieWave wave, float hardValue = 1)
    {
        this.wave = wave;
        this.hardValue = hardValue;
        count = Math.Max(0, Rng.Gameplay.Range(wave.minCount, wave.maxCount + 1));
        spawnTimer = wave.waveDelay;
        typeItem = ZombieTypeManager.GetZombieType(wave.type);
        behaviourItem = ZombieTypeManager.GetZombieBehaviour(wave.behaviour);
    }

    public int count { get; }
    public int nowCount { get; private set; }

    /// <summary>
    /// Creates an enemy of a kind without a body, which knows what has to be preloaded for it. Null for an unknown kind.
    /// </summary>
    public static ZombieAbs? Sample(int type, int behaviour)
    {
        var behaviourItem = ZombieTypeManager.behaviourItems.FirstOrDefault(item => item.behaviour == behaviour);
        var zombie = ZombieFactory.Create(behaviourItem?.name ?? "");
        zombie?.typeName = ZombieTypeManager.GetZombieType(type)?.name ?? "";
        return zombie;
    }

    public void Update(StgZombieBornDealer zombieDealer)
    {
        spawnTimer -= Time.Delta;
        if (nowCount >= count || spawnTimer > 0) return;
        spawnTimer = Rng.Gameplay.Range(wave.minInterval, wave.maxInterval);
        nowCount++;
        zombieDealer.nowCount++;
        if (CreateZombie(zombieDealer) != null) return;
        Log.Error($"A zombie of type {wave.type} and behaviour {wave.behaviour} cannot be spawned, and counts as dead");
        zombieDealer.CountAsDead();
    }

    // In the toned-down mode only graphs, which count on it, let a zombie rise again.
    string KindOf(ZombieBehaviourItem item) =>
        item.name == "Reborn" && Profile.isRiverCrab && !wave.isFromGraph ? "WalkerSlow" : item.name;

    ZombieAbs? CreateZombie(StgZombieBornDealer zombieDealer)
    {
        if (typeItem == null || behaviourItem == null || ZombieFactory.Create(KindOf(behaviourItem)) is not { } zombie
            || PrefabResources.Get(typeItem.TemplatePath) is not { } template)
            return null;

        var random = Rng.Gameplay;
        var place = wave.position + wave.range * new Vector3(random.Range(-1f, 1f), 0, random.Range(-1f, 1f));
        var rotation = Quaternion.FromEuler(0, random.Range(0, 360), 0);
        if (!wave.isFromBox && zombie.ComesWalking) place = UnseenPlace.Near(place);
        var instance = template.Copy(position: place + SpawnHeight * Vector3.UnitY, rotation: rotation);
        zombie.typeName = typeItem.name;
        zombie.hp = MathF.Truncate(typeItem.baseHp * behaviourItem.hpAdd * hardValue * StgZombieBornDealer.hpMul);
        zombie.attackDmg = typeItem.baseDmg * behaviourItem.dmgAdd;
        zombie.startAttackInterval = typeItem.attackStartInterval;
        zombie.attackInterval = typeItem.attackInterval;
        instance.Add(zombie);
        instance.Active = true;

        zombie.target = ZombieTarget.Get(instance)?.Owner;
        zombieDealer.Register(zombie);
        zombie.SetUp();
        zombieDealer.zombieBorn?.Invoke(zombie);
        return zombie;
    }
}
