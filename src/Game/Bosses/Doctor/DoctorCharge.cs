namespace Linxi.Game;

/// <summary>The Doctor doubles up in pain, invulnerable meanwhile, and then charges the hero with his claws.</summary>
sealed class DoctorCharge(ZombieDoctorBoss doctor, BossBlows blows) : BossAct
{
    public bool IsCharging { get; private set; }

    public override void Begin() => doctor.BeginPain();

    public override void Step()
    {
        if (IsCharging) blows.Step();
        else doctor.Brake();
    }

    public void SetOff() => IsCharging = true;

    public override void Landed() => blows.Landed();
}
