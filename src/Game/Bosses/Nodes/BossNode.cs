namespace Linxi.Game;

/// <summary>
/// Has the boss do something, and finishes when he has done it. Without a living boss of this kind it mostly finishes at once, so
/// that no graph waits for the dead.
/// </summary>
public abstract class BossNode<T> : LogicNode where T : ZombieBoss
{
    T? boss;

    /// <summary>Whether he abandons it when this node is stopped.</summary>
    protected virtual bool StopsBoss => true;

    /// <summary>Without him it waits for ever, and others have to lead the graph on.</summary>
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
        if (boss is { hp: > 0 }) Drive(boss);
        else if (ZombieBoss.DiedUndriven && !ZombieAbs.bossKilledContinue) root.Finish();
        else if (!WaitsWithoutBoss) DoFinish();
    }

    // What another node has cut short leads nowhere, or two ways through the graph would fight over him.
    protected override void OnUpdate()
    {
        if (boss is not { hp: > 0 })
        {
            if (!WaitsWithoutBoss) DoFinish();
        }
        else if (!boss.Serves(this)) base.ForceStop();
    }

    protected abstract void Drive(T boss);
}
