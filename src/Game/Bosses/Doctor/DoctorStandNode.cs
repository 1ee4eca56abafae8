namespace Linxi.Game;

/// <summary>
/// The Doctor stands and lets others fight, until he has lost a part of his health. The waves on the node's object answer his
/// calls.
/// </summary>
public sealed class DoctorStandNode : BossNode<ZombieDoctorBoss>
{
    /// <summary>For each of his deeds: the seconds before the first, before each further one, and of each.</summary>
    public float startCallInterval = 1, callInterval = 12, callDuration = 2;
    public float startTelecontrolInterval = 8, telecontrolInterval = 14, telecontrolDuration = 3;
    public float startLaughInterval = 5, laughInterval = 15, laughDuration = 2;

    /// <summary>The health that he can lose here, as a fraction of his current health.</summary>
    public float HpCutPercent;

    public List<StgZombieWave> Waves => ZombieWave.Below(Owner);

    protected override void Drive(ZombieDoctorBoss doctor) => doctor.Stand(this);

    protected override float BudgetOf(ZombieDoctorBoss doctor) => HpCutPercent * doctor.hp;
}
