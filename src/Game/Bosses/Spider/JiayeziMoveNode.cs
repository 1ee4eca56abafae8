namespace Linxi.Game;

/// <summary>The Spider follows the path on its object.</summary>
public sealed class JiayeziMoveNode : BossPathNode<ZombieJiayeziBoss>
{
    public float maxSpeed = 7;

    protected override void Drive(ZombieJiayeziBoss spider) => spider.MoveTo(this);
}
