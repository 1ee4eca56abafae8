namespace Linxi.Game;

/// <summary>
/// Base of the nodes that have the boss do something, and finish when he has done it. Without a living boss of this kind most of
/// them finish at once, so that no graph waits for the dead.
/// </summary>
public abstract class BossNode<T> : LogicNode where T : ZombieBoss
{
    /// <summary>The fraction of his full health that the boss can lose here. Then he breaks off, and the node finishes.</summary>
    public float breakHpPercent = float.PositiveInfinity;

    T? boss;

    /// <summary>Whether the boss abandons the act when this node is stopped.</summary>
    protected virtual bool StopsBoss => true;

    /// <summary>Whether the node waits for ever without a living boss, so that others have to lead the graph on.</summary>
    protected virtual bool WaitsWithoutBoss => false;

    public override void ForceStop()
    {
        if (StopsBoss) boss?.ForceStop(this);
        base.ForceStop();
    }

    protected override void OnUpdateStart()
    {
        boss = LogicRoot.bossInstance as T;
        if (boss == null && LogicRoot.bossInstance is { } other) Log.Error($"{this} needs a {typeof(T).Name}, not {other}");
        if (boss is { hp: > 0 })
        {
            boss.Budget = BudgetOf(boss);
            Drive(boss);
        }
        else if (ZombieBoss.DiedUndriven && !ZombieAbs.bossKilledContinue) root.Finish();
        else if (!WaitsWithoutBoss) DoFinish();
    }

    // An act that another node has cut short leads nowhere, or two branches of the graph would fight over the boss.
    protected override void OnUpdate()
    {
        if (boss is not { hp: > 0 })
        {
            if (!WaitsWithoutBoss) DoFinish();
        }
        else if (!boss.Serves(this)) base.ForceStop();
    }

    protected abstract void Drive(T boss);

    /// <summary>The health that the boss can lose here.</summary>
    protected virtual float BudgetOf(T boss) => breakHpPercent * boss.totalHp;
}
