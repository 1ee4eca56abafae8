namespace Linxi.Game;

/// <summary>Doubles up in pain, during which nothing hurts him, and then goes for the hero with his claws.</summary>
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
