namespace Linxi.Game;

/// <summary>The sniper rifle: true through its scope, whose dial sets the zoom, and poor from the hip.</summary>
public sealed class GameWeaponSniper : GameWeaponGun
{
    const float HipSpread = 0.025f;
    const int FirstCurse = 5, CurseEvery = 8;

    int hitSceneTimes;

    protected override float equipSpeed => 1.2f;
    protected override float SlowestShotClip => 0.75f;
    protected override float lightTime => 0.1f;
    protected override float ShotVolume => 1;
    protected override float ReloadVolume => 1;
    protected override float ReloadWait => 0.1f;
    protected override bool ShowsFreeAmmo => false;
    protected override string? SpentCase => null;
    protected override bool RestsOnArrival => true;
    protected override bool ReloadsAtOnce => true;
    protected override (float Delay, float Seconds) RunMove => (0, RunTweenerTime);

    GameScopeRegulator? Dial => (scope as GameScopeImageSniper)?.scopeReg;

    protected override void Assembled()
    {
        base.Assembled();
        Parts.scope ??= PrefabResources.Get("UI/ScopeNormal")?.Copy().Get<GameScopeAbs>();
        scope?.JoinHud();
        (scope as GameScopeImageSniper)?.SetMaxZoom(Stats.baseZoomRate);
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

    protected override void RewindShotClip()
    {
        if (!isAimed) base.RewindShotClip();
    }

    protected override void Discharge()
    {
        var hit = Cast(Deviated(DrawOffset() * (isAimed ? 0 : HipSpread)), Reach);
        if (hit is { } met && HitTags.FamilyOf(met.Object) == HitFamily.Scene) CountSceneHit();

        bool isInjected = isAimed && Time.Speed < 1;
        var bullet = PrefabResources.Get(isInjected ? "Weapon/Bullet/SniperBulletInjection" : NormalBullet);
        var start = (isAimed, isInjected, hit.HasValue) switch
        {
            (false, _, _) => Muzzle.Position,
            (_, true, true) or (_, false, false) => Eye.Position + Eye.Forward - Eye.Up * 0.1f,
            _ => Eye.Position,
        };
        Launch(bullet, start, hit, FarAhead);
    }

    protected override void Recoil() => Rig.ApplyFire(Force);

    void CountSceneHit()
    {
        if (++hitSceneTimes < FirstCurse) return;
        hitSceneTimes -= CurseEvery;
        AudioManager.INSTANCE.Play("Hero/shit");
    }
}
