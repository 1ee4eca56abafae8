namespace Linxi.Game;

/// <summary>A shotgun that is loaded shell by shell. A shot interrupts the reload and keeps the shells loaded so far.</summary>
public sealed class GameWeaponShotgun : GameWeaponShotgunAbs
{
    const float Range = 60;
    const float ViewKick = 0.5f, Kickback = 20;

    // The first pellet flies almost straight.
    const float FirstPelletAccuracy = 10;

    /// <summary>Seconds in the current shell's loop, or in the closing clip.</summary>
    float reloadTimer;
    bool isReloadEnd;

    public override bool canFire =>
        HasRested(fireInterval) && canChange && (currentClipBullet > 0 || GameWeaponController.isAmmoBoxOn);

    protected override float GlowTime => 0.2f;
    protected override string ShellTemplate => "Weapon/shellShotgun";
    protected override bool CanLeaveReload => false;

    float reloadSpeed => anim["RELOAD_LOOP"].Length / Stats.baseReloadTime;

    protected override void FirePellet(bool isFirst)
    {
        var direction = PelletDirection(isFirst ? RandomOffset() / FirstPelletAccuracy : RandomOffset());
        var pellet = Parts.specialBullet ?? PrefabResources.Get(Pellet);
        Launch(pellet, Muzzle.Position, Raycast(direction, Range), Muzzle.Position + direction * Range, PelletDamage);
    }

    protected override void Recoil()
    {
        Rig.fireRot.ApplyFire(Force * ViewKick);
        Rig.fireShake.ApplyFire(Force * Kickback);
        Rig.mainFireShake.ApplyFire(Force * Kickback);
    }

    protected override void ReloadBegan()
    {
        reloadTimer = 0;
        isReloadEnd = false;
    }

    protected override void HurryReload() { }

    protected override void ProcessReload(float seconds)
    {
        if (isReloadEnd) Close(seconds);
        else if (timer > SecondsOf("RELOAD_START")) LoadShell(seconds);
        else PlayInRealTime("RELOAD_START", reloadSpeed);
    }

    float SecondsOf(string clip) => reloadSpeed > 0 ? anim[clip].Length / reloadSpeed : 0;

    void LoadShell(float seconds)
    {
        if (reloadTimer <= 0)
        {
            AudioManager.INSTANCE.PlayIgnoreTimeScale(ReloadSound, 0.35f);
            anim["RELOAD_LOOP"].Time = 0;
            anim.Play("RELOAD_LOOP");
        }
        PlayInRealTime("RELOAD_LOOP", reloadSpeed);
        reloadTimer += seconds;
        if (reloadTimer < Stats.baseReloadTime) return;

        reloadTimer = 0;
        int maxLoaded = Math.Min(currentBullet, clipCapacity);
        if (currentClipBullet < maxLoaded) currentClipBullet++;
        isReloadEnd = currentClipBullet >= maxLoaded;
    }

    void Close(float seconds)
    {
        PlayInRealTime("RELOAD_END", reloadSpeed);
        reloadTimer += seconds;
        if (reloadTimer >= SecondsOf("RELOAD_END")) Resume();
    }
}
