namespace Linxi.Game;

/// <summary>The shotgun that is loaded shell by shell. A shot cuts the reload short and keeps what is in.</summary>
public sealed class GameWeaponShotgun : GameWeaponShotgunAbs
{
    const float Range = 60;

    /// <summary>Seconds in the present shell's loop, or in the closing clip.</summary>
    float reloadTimer;
    bool isReloadEnd;

    public override bool canFire =>
        HasRested(fireInterval) && canChange && (currentClipBullet > 0 || GameWeaponController.isAmmoBoxOn);

    protected override float GlowTime => 0.2f;
    protected override string SpentCase => "Weapon/shellShotgun";
    protected override bool CanLeaveReload => false;

    float reloadSpeed => anim["RELOAD_LOOP"].Length / Stats.baseReloadTime;

    protected override void FirePellet(bool isFirst)
    {
        var direction = Scattered(isFirst ? DrawOffset() / 10 : DrawOffset());
        var pellet = Parts.specialBullet ?? PrefabResources.Get(Pellet);
        Launch(pellet, Muzzle.Position, Cast(direction, Range), Muzzle.Position + direction * Range, PelletShare);
    }

    protected override void Recoil()
    {
        Rig.fireRot.ApplyFire(Force * 0.5f);
        Rig.fireShake.ApplyFire(Force * 20);
        Rig.mainFireShake.ApplyFire(Force * 20);
    }

    protected override void ReloadBegan() => (reloadTimer, isReloadEnd) = (0, false);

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
        int most = Math.Min(currentBullet, clipCapacity);
        if (currentClipBullet < most) currentClipBullet++;
        isReloadEnd = currentClipBullet >= most;
    }

    void Close(float seconds)
    {
        PlayInRealTime("RELOAD_END", reloadSpeed);
        reloadTimer += seconds;
        if (reloadTimer >= SecondsOf("RELOAD_END")) Resume();
    }
}
