namespace Linxi.Game;

/// <summary>A node whose boss follows the path on its object. Once on his way, nothing but his death stops him.</summary>
public abstract class BossPathNode<T> : BossNode<T> where T : ZombieBoss
{
    /// <summary>
    /// He runs to the first point from where he is, instead of being put there. Otherwise a single point is no way.
    /// </summary>
    public bool startAtLastPosition;

    public ZombiePath path => field ??= Owner.Require<ZombiePath>();

    protected override bool StopsBoss => false;

    protected override string? Mistake =>
        Owner.Get<ZombiePath>() == null || Owner.Get<Point>() == null ? "it needs a ZombiePath with points" : base.Mistake;
}
