namespace Linxi.Game;

/// <summary>The Convict follows the path on its object.</summary>
public sealed class PrisonBossMoveNode : BossPathNode<ZombiePrisonBoss>
{
    protected override void Drive(ZombiePrisonBoss convict) => convict.MoveTo(this);
}
