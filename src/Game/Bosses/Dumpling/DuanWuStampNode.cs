namespace Linxi.Game;

/// <summary>
/// The Dumpling stamps, a number of times. It drains the hero until it ends, or until another node stops this one.
/// </summary>
public sealed class DuanWuStampNode : PatientBossNode<ZombieDuanWuBoss>
{
    public float duration = 5, dmgPerSecond = 10;

    /// <summary>Seconds before he first stamps, and before each further time.</summary>
    public float startStampInterval = 2, stampInterval = 2;

    public int stampCount = 1;

    protected override void Created() => ScreenEffect.INSTANCE?.Prepare(CEffect.BossBomb);

    protected override void Drive(ZombieDuanWuBoss boss) => boss.Stamp(this);
}
