namespace Linxi.Game;

/// <summary>
/// The Butcher roars, a number of times. Each roar drains the hero until it ends or enough damage interrupts it.
/// </summary>
public sealed class ButcherSnarlNode : BossNode<ZombieBossButcher>
{
    /// <summary>Seconds of a roar, two of which pass before it has any effect.</summary>
    public float duration = 5;
    public float dmgPerSecond = 10;

    /// <summary>Seconds before the first roar, and before each further one.</summary>
    public float startSnarlInterval = 2, snarlInterval = 5;

    public int snarlCount = 1;

    /// <summary>The damage that interrupts a roar, in points or as a fraction of his full health.</summary>
    public bool isSnarlBreakHpPercent = true;
    public float snarlBreakHpPercent = 0.1f, snarlBreakHpAmount = 500;

    protected override void Drive(ZombieBossButcher butcher) => butcher.Snarl(this);
}
