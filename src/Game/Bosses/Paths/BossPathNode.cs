namespace Linxi.Game;

/// <summary>Base of the nodes whose boss follows the path on their object. Once on his way, only his death stops him.</summary>
public abstract class BossPathNode<T> : BossNode<T> where T : ZombieBoss
{
    /// <summary>
    /// Whether the boss runs to the first point from where he is, instead of being placed there. If not, the path needs a second
    /// point.
    /// </summary>
    public bool startAtLastPosition;

    public ZombiePath path => field ??= Owner.Require<ZombiePath>();

    protected override bool StopsBoss => false;

    protected override string? Mistake =>
        Owner.Get<ZombiePath>() == null || Owner.Get<Point>() == null ? "it needs a ZombiePath with points" : base.Mistake;
}
