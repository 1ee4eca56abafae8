namespace Linxi.Game;

/// <summary>The Butcher roars, a number of times. It drains the hero until it ends or enough damage breaks it.</summary>
public sealed class ButcherSnarlNode : BossNode<ZombieBossButcher>
{
    /// <summary>Two seconds of it pass before he is at full strength.</summary>
    public float duration = 5;
    public float dmgPerSecond = 10;

    /// <summary>Seconds before the first roar, and before each further one.</summary>
    public float startSnarlInterval = 2, snarlInterval = 5;

    public int snarlCount = 1;

    /// <summary>What breaks a roar, in points or as a fraction of all his health.</summary>
    public bool isSnarlBreakHpPercent = true;
    public float snarlBreakHpPercent = 0.1f, snarlBreakHpAmount = 500;

    protected override void Drive(ZombieBossButcher butcher) => butcher.Snarl(this);
}
