namespace Linxi.Game;

/// <summary>
/// The dumpling giant stamps, a number of times. It drains the hero until it ends, or until another node stops this one.
/// </summary>
public sealed class DuanWuStampNode : PatientBossNode<ZombieDuanWuBoss>
{
    public float duration = 5, dmgPerSecond = 10;

    /// <summary>Seconds before the first time, and before each further one.</summary>
    public float startStampInterval = 2, stampInterval = 2;

    public int stampCount = 1;

    protected override void Created() => ScreenEffect.INSTANCE?.Prepare(CEffect.BossBomb);

    protected override void Drive(ZombieDuanWuBoss boss) => boss.Stamp(this);
}
