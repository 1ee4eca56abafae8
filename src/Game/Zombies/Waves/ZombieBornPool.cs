namespace Linxi.Game;

/// <summary>Turns one wave into zombies: after its delay one after the other, each somewhere in its square.</summary>
public sealed class ZombieBornPool
{
    const float BirthHeight = 0.3f;

    readonly StgZombieWave wave;
    readonly ZombieTypeItem? typeItem;
    readonly ZombieBehaviourItem? behaviourItem;
    float untilNext;

    public ZombieBornPool(StgZombieWave wave)
    {
        this.wave = wave;
        count = Math.Max(0, Rng.Play.Range(wave.minCount, wave.maxCount + 1));
        untilNext = wave.waveDelay;
        typeItem = ZombieTypeManager.GetZombieType(wave.type);
        behaviourItem = ZombieTypeManager.GetZombieBehaviour(wave.behaviour);
    }

    public int count { get; }
    public int nowCount { get; private set; }

    /// <summary>Reads all that a zombie of the type will need, before the fight.</summary>
    public static void Prepare(int type)
    {
        if (ZombieTypeManager.GetZombieType(type) is { } item && PrefabResources.Get(item.TemplatePath) is { } template)
            new ZombieBody(template, item.name).PrepareLooks();
    }

    public void Update(StgZombieBornDealer zombieDealer)
    {
        untilNext -= Time.Delta;
        if (nowCount >= count || untilNext > 0) return;
        untilNext = Rng.Play.Range(wave.minInterval, wave.maxInterval);
        nowCount++;
        zombieDealer.nowCount++;
        if (CreateZombie(zombieDealer) != null) return;
        Log.Error($"A zombie of type {wave.type} and behaviour {wave.behaviour} cannot be born, and counts as dead");
        zombieDealer.CountOut();
    }

    ZombieAbs? CreateZombie(StgZombieBornDealer zombieDealer)
    {
        if (typeItem == null || behaviourItem == null || ZombieKinds.Make(behaviourItem.name) is not { } zombie
            || PrefabResources.Get(typeItem.TemplatePath) is not { } template)
            return null;

        var chance = Rng.Play;
        var offset = new Vector3(chance.Range(-1f, 1f) * wave.range, BirthHeight, chance.Range(-1f, 1f) * wave.range);
        var body = template.Copy(position: wave.position + offset, rotation: Quaternion.FromEuler(0, chance.Range(0, 360), 0));
        zombie.typeName = typeItem.name;
        zombie.hp = MathF.Truncate(typeItem.baseHp * behaviourItem.hpAdd * StgZombieBornDealer.hpMul);
        zombie.attackDmg = typeItem.baseDmg * behaviourItem.dmgAdd;
        zombie.startAttackInterval = typeItem.attackStartInterval;
        zombie.attackInterval = typeItem.attackInterval;
        body.Add(zombie);
        body.Active = true;

        zombie.target = ZombieTarget.Get(body)?.Owner;
        zombieDealer.Adopt(zombie);
        zombie.SetUp();
        return zombie;
    }
}
