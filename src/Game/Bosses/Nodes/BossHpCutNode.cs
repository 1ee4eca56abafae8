namespace Linxi.Game;

/// <summary>Waits until the boss has lost so much health, and can keep him from losing more than that meanwhile.</summary>
public sealed class BossHpCutNode : LogicNode
{
    /// <summary>Counts fractions of all his health instead of points.</summary>
    public bool isPercent;
    public float hpAmount, hpPercent;

    /// <summary>A boss who keeps to it doesn't fall below this, nor for some seconds after the node has ended.</summary>
    public bool isMinHpSet;
    public float minHpAmount, minHpPercent, minHpRemoveDelay = 5;

    BossInterface? bossObj;
    float left;
    bool isAtFloor;

    /// <summary>The delay of the node that began last.</summary>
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

    /// <summary>How much of a hit counts, so that he keeps the health that he is to keep.</summary>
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

    /// <summary>He may not have come yet. Once he is dead or at his floor, there is nothing left to wait for.</summary>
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
