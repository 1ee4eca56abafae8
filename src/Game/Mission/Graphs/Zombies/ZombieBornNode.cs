namespace Linxi.Game;

/// <summary>
/// Spawns the waves on its object, one after the other, and finishes with the last zombie. With <see cref="KillAllToNext"/>
/// they come side by side, and it finishes when all are dead.
/// </summary>
public sealed class ZombieBornNode : TriggerNode
{
    const float MinHardness = 0.1f;

    public bool KillAllToNext;

    /// <summary>Multiplies the health of the zombies, with <see cref="isSetDiff"/>.</summary>
    public FloatParameter? hpAddValue;
    public bool isSetDiff;

    StgZombieBornDealer? dealer;
    int fights;

    float hardValue => isSetDiff && hpAddValue != null ? Math.Max(MinHardness, hpAddValue.In(blackBoard)) : 1;

    protected override void OnUpdateStart()
    {
        if (!isTrigger) OnTriggerEnter();
    }

    protected override void OnUpdate()
    {
        if (isTrigger) TriggerUpdate();
    }

    /// <summary>Starts the waves. On a restart, zombies of the earlier waves that haven't spawned yet never come.</summary>
    protected override void OnTriggerEnter()
    {
        var earlier = dealer;
        fights++;
        dealer = StgZombieBornDealer.StartFromGame(ZombieWave.Below(Owner), hardValue);
        dealer.IsBlocking = KillAllToNext;
        dealer.isInTurn = !KillAllToNext;
        dealer.canSpawn = () => isActive && !root.HasEnded;
        dealer.deathEnd = FightEnded;
        if (!KillAllToNext) dealer.spawnEnd = DoFinish;
        earlier?.StopSpawning();
    }

    void FightEnded()
    {
        if (--fights == 0 && KillAllToNext) DoFinish();
    }
}
