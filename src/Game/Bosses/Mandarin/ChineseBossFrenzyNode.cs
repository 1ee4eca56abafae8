namespace Linxi.Game;

/// <summary>The Mandarin loses his talisman, and is in a frenzy for the rest of the fight.</summary>
public sealed class ChineseBossFrenzyNode : ChineseBossNode
{
    public ChineseBossFrenzyNode() => moveSpeed = 12;

    protected override void Drive(ZombieChineseBoss boss) => boss.Frenzy(this);
}
