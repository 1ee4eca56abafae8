namespace Linxi.Game;

/// <summary>Waits until the boss has lost an amount of health, and can keep him from losing too much meanwhile.</summary>
public sealed class BossHpCutNode : LogicNode
{
    /// <summary>Whether the amounts are fractions of the full health instead of points.</summary>
    public bool isPercent;
    public float hpAmount, hpPercent;

    /// <summary>
    /// Whether the boss keeps a minimum of health, until some seconds after the node has ended. Only some bosses support it.
    /// </summary>
    public bool isMinHpSet;
    public float minHpAmount, minHpPercent, minHpRemoveDelay = 5;

    BossInterface? bossObj;
    float left;
    bool isAtFloor;

    /// <summary>The <see cref="minHpRemoveDelay"/> of the node that began last.</summary>
    public static float currentDelayRemove { get; private set; }

    protected override string? Mistake =>
        (isPercent ? hpPercent : hpAmount) <= 0 ? $"it needs {(isPercent ? "an hpPercent" : "an hpAmount")} above 0"
        : root.Owner.GetAllBelow<ZombieWave>()
            .Exists(wave => ZombieFactory.Create(wave.behaviour) is ZombieBoss { ReportsHits: false })
            ? "the boss of this graph doesn't tell what he loses"
            : base.Mistake;

    public override void ForceStop()
    {
        Unsubscribe();
        base.ForceStop();
    }

    public override void DoFinish()
    {
        Unsubscribe();
        base.DoFinish();
    }

    /// <summary>Limits the damage of a hit, so that the boss keeps his minimum of health.</summary>
    public int GetMinHpDmg(int totalHp, int currentHp, int dmg)
    {
        int floor = (int)(isPercent ? minHpPercent * totalHp : minHpAmount);
        isAtFloor = isMinHpSet && currentHp <= floor;
        return isMinHpSet ? Math.Min(dmg, Math.Max(currentHp - floor, 0)) : dmg;
    }

    protected override void OnUpdateStart()
    {
        left = isPercent ? hpPercent : hpAmount;
        isAtFloor = false;
        currentDelayRemove = minHpRemoveDelay;
        OnUpdate();
    }

    /// <summary>
    /// The boss may not have spawned yet. Once he is dead or at his minimum, there is nothing left to wait for.
    /// </summary>
    protected override void OnUpdate()
    {
        if (bossObj == null) Subscribe();
        else if (isAtFloor || bossObj.BossHpPercent() <= 0) DoFinish();
    }

    void Subscribe()
    {
        bossObj = LogicRoot.bossInstance;
        bossObj?.RegistHpCut(LoseAmount, LosePercent, isMinHpSet ? GetMinHpDmg : null);
    }

    void Unsubscribe()
    {
        bossObj?.ClearHpCutEvent(LoseAmount, LosePercent);
        bossObj = null;
    }

    void LoseAmount(float amount)
    {
        if (!isPercent) Lose(amount);
    }

    void LosePercent(float fraction)
    {
        if (isPercent) Lose(fraction);
    }

    void Lose(float loss)
    {
        if ((left -= loss) <= 0) DoFinish();
    }
}
