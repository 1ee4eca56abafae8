/*
 * Fires until the magazine is empty, then holds fire for three seconds to reload. Fire counts the
 * rounds down and enters STATE_RELOAD at zero; from then on ProcessState leaves the base class out
 * and runs ProcessReload, which refills the magazine and goes back to STATE_SHOOT.
 */
namespace Linxi.Game;

/// <summary>An armed person with a machine gun, who has to reload it.</summary>
public sealed class ZombieTargetPersonMachineGun : ArmedPerson
{
    public const int STATE_RELOAD = 2;

    const float ReloadTime = 3;

    public int maxBullet = 40;

    ShootingStance stance = ShootingStance.Upright with { Interval = new(0.135f, 0.165f) };

    public ZombieTargetPersonMachineGun()
    {
        shootDmg = 1.5f;
        shootInterval = 0.15f;
    }

    public int currentBullet { get; private set; }

    protected override ShootingStance Stance => stance;
    protected override string ShotSound => "Gun/fire_machinegun";

    protected override void Created() => currentBullet = maxBullet;

    protected override void SetShootInterval(float seconds)
    {
        base.SetShootInterval(seconds);
        // The `with` copy leaves the shared Upright stance untouched; 0.15 seconds gives a range
        // of 0.1 to 0.2.
        stance = stance with { Interval = new(seconds - 0.05f, seconds + 0.05f) };
    }

    protected override void ProcessState()
    {
        if (state == STATE_RELOAD) ProcessReload();
        else base.ProcessState();
    }

    protected override void Fire(ZombieAbs zombie)
    {
        base.Fire(zombie);
        // The count drops after the shot, so with 40 rounds the fortieth is still fired and then
        // starts the reload.
        if (--currentBullet > 0) return;
        anim.CrossFade("RELOAD", 0.2f);
        Enter(STATE_RELOAD);
    }

    void ProcessReload()
    {
        timer += Time.Delta;
        if (timer < ReloadTime) return;
        currentBullet = maxBullet;
        Enter(STATE_SHOOT);
    }
}
