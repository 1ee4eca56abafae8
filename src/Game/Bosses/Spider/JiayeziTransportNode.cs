namespace Linxi.Game;

/// <summary>The Spider vanishes, and comes back at another place.</summary>
public sealed class JiayeziTransportNode : BossNode<ZombieJiayeziBoss>
{
    public Vector3 destPosition;

    /// <summary>Pitch, yaw and roll in degrees.</summary>
    public Vector3 destRotation;

    /// <summary>Seconds until it is back.</summary>
    public float transportTime = 2;

    protected override bool StopsBoss => false;

    protected override void Created() => ScreenEffect.INSTANCE?.Prepare(CEffect.DumpicateNoEffect);

    protected override void Drive(ZombieJiayeziBoss spider) => spider.Transport(this);
}
