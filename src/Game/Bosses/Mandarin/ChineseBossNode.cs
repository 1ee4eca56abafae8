namespace Linxi.Game;

/// <summary>He finishes what he has begun for such a node, even if it is stopped.</summary>
public abstract class ChineseBossNode : PatientBossNode<ZombieChineseBoss>
{
    /// <summary>His top speed from now on. 0 keeps the last one.</summary>
    public float moveSpeed = 6;

    protected override bool StopsBoss => false;
}
