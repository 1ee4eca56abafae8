namespace Linxi.Game;

/// <summary>Base of the Mandarin's nodes. He finishes an act that he has begun, even if its node is stopped.</summary>
public abstract class ChineseBossNode : PatientBossNode<ZombieChineseBoss>
{
    /// <summary>His top speed from now on; 0 keeps the last one.</summary>
    public float moveSpeed = 6;

    protected override bool StopsBoss => false;
}
