namespace Linxi.Game;

/// <summary>The Butcher walks to a place.</summary>
public sealed class ButcherMoveNode : BossNode<ZombieBossButcher>
{
    public Vector3 bossPosition;

    /// <summary>Whether he shuffles off instead of stalking.</summary>
    public bool isRunAway;
    public float desiredSpeed = 6;

    protected override void Drive(ZombieBossButcher butcher) => butcher.MoveTo(this);
}
