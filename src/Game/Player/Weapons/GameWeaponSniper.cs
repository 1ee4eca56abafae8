namespace Linxi.Game;

/// <summary>The sniper rifle: no spread through its scope, which has a zoom dial, and a large one from the hip.</summary>
public sealed class GameWeaponSniper : GameWeaponGun
{
    const string BulletCamera = "Weapon/Bullet/SniperBulletAdvanced";
    const float HipSpread = 0.025f;
    const int FirstCurse = 5, CurseEvery = 8;
    const float KillShotPitch = 0.35f;

    int hitSceneTimes;
    RaycastHit? aimedAt;

    protected override float equipSpeed => 1.2f;
    protected override float MinShotClipSpeed => 0.75f;
    protected override float lightTime => 0.1f;
    protected override float ShotVolume => 1;
    protected override float ReloadVolume => 1;
    protected override float EmptyReloadDelay => 0.1f;
    protected override bool ShowsFreeAmmo => false;
    protected override string? ShellTemplate => null;
    protected override bool ReloadsAtOnce => true;
    protected override (float Delay, float Seconds) RunMove => (0, RunTweenerTime);

    GameScopeRegulator? Dial => (scope as GameScopeImageSniper)?.scopeReg;

    protected override void Assembled()
    {
        base.Assembled();
        Parts.scope ??= PrefabResources.Get("UI/ScopeNormal")?.Copy().Get<GameScopeAbs>();
        scope?.JoinHud();
        (scope as GameScopeImageSniper)?.SetMaxZoom(Stats.baseZoomRate);
        PrefabResources.Load(BulletCamera);
        ScreenEffect.INSTANCE?.Prepare(CEffect.ScreenNoise3, CEffect.ScreenNoise0);
    }

    protected override void ReloadBegan()
    {
        base.ReloadBegan();
        AudioManager.INSTANCE.PlayIgnoreTimeScale(ReloadSound);
    }

    protected override void ZoomIn() { }

    protected override void ZoomOut() => Zoom(Rig.sceneCamera, GameCameraController.NormalFov, 0);

    protected override void AimEnd()
    {
        base.AimEnd();
        Zoom(Rig.sceneCamera, aimFov, 0);
        Dial?.ResetRegulator();
    }

    protected override void Fire()
    {
        aimedAt = Raycast(Deflected(RandomOffset() * (isAimed ? 0 : HipSpread)), MaxRange);
        if (aimedAt is { } hit && EndsTheFight(hit.Object)) FollowBullet(hit);
        else base.Fire();
    }

    protected override void Discharge()
    {
        var hit = aimedAt;
        if (hit is { } met && HitTags.FamilyOf(met.Object) == HitFamily.Scene) CountSceneHit();

        bool isInjected = isAimed && Time.Speed < 1;
        var bullet = PrefabResources.Get(isInjected ? "Weapon/Bullet/SniperBulletInjection" : NormalBullet);
        var start = (isAimed, isInjected, hit.HasValue) switch
        {
            (false, _, _) => Muzzle.Position,
            (_, true, true) or (_, false, false) => Eye.Position + Eye.Forward - Eye.Up * 0.1f,
            _ => Eye.Position,
        };
        Launch(bullet, start, hit, MissTarget);
    }

    protected override void Recoil() => Rig.ApplyFire(Force);

    /// <summary>Whether this shot surely kills the last enemy of the mission.</summary>
    bool EndsTheFight(SceneObject target)
    {
        // The result would come while the bullet still flies.
        if (HeroController.INSTANCE is { IsWinning: true }) return false;
        if (StgZombieBornDealer.zombies.Count > 1 || StgZombieBornDealer.WaveZombieRemain() > 1) return false;
        if (HitTags.FamilyOf(target) != HitFamily.Enemy || target.Root.Get<ZombieAbs>() is not { } enemy) return false;
        float dmg = Stats.baseDmg * GameWeaponController.DamageFactor * GunBulletBase.FactorOf(HitTags.PartOf(target));
        return Kills.Counts(enemy, dmg) && StgZombieBornDealer.IsLastZombieEvent();
    }

    void FollowBullet(RaycastHit hit)
    {
        LeaveSights();
        Move(seconds: 0);
        Launch(PrefabResources.Get(BulletCamera), Muzzle.Position, hit, MissTarget);
        AudioManager.INSTANCE.PlayIgnoreTimeScale(ShotSound, 1, KillShotPitch);
        ReportShot();
    }

    void CountSceneHit()
    {
        if (++hitSceneTimes < FirstCurse) return;
        hitSceneTimes -= CurseEvery;
        AudioManager.INSTANCE.Play("Hero/shit");
    }
}
