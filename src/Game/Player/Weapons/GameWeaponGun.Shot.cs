namespace Linxi.Game;

// The shot: hitscan by a raycast from the camera, then a bullet that flies to the hit.
public partial class GameWeaponGun
{
    protected const string NormalBullet = "Weapon/Bullet/BulletNormal";
    protected const float MaxRange = 1000;
    const float MissDistance = 500;
    const float DefaultSpread = 0.01f;
    const float AimedClipStart = 0.8f;
    const float WeaponKickback = 10, CameraKickback = 5;

    /// <summary>Raised for each pull of the trigger that fires.</summary>
    public event Action? Fired;

    protected static SceneObject Eye => Rig.mainCameraTrans;

    protected virtual string ShotClip => "SHOOT";

    /// <summary>The template of the bullet, unless the weapon brings its own.</summary>
    protected virtual string BulletTemplate => NormalBullet;

    protected virtual bool HasMuzzleFlash => true;

    /// <summary>Replaces the sound of a shot; null for silence.</summary>
    protected virtual string? SlowMotionSound => "Gun/Special/shoot_slowmotion";

    /// <summary>Duration of the light on the walls.</summary>
    protected virtual float lightTime => 0.15f;

    /// <summary>Duration of the glow on the HUD.</summary>
    protected virtual float GlowTime => 0.1f;

    protected virtual float ShotVolume => 0.6f;

    /// <summary>The template of the ejected case; null for none.</summary>
    protected virtual string? ShellTemplate => "Weapon/shell";

    /// <summary>Whether the shot that empties the clip starts the reload itself.</summary>
    protected virtual bool ReloadsAtOnce => !GameWeaponController.isAmmoBoxOn;

    /// <summary>The target of a bullet that hits nothing.</summary>
    protected Vector3 MissTarget => Muzzle.Position + Eye.Forward * MissDistance;

    protected float Force => isAimed ? Stats.fireForceAimed : Stats.fireForce;

    /// <summary>The view direction, deflected by an offset to the right and up per unit ahead.</summary>
    protected static Vector3 Deflected(Vector2 offset) => Eye.Forward + Eye.Right * offset.X + Eye.Up * offset.Y;

    protected static Vector2 RandomOffset() => new(Rng.Gameplay.Range(-1f, 1f), Rng.Gameplay.Range(-1f, 1f));

    protected static RaycastHit? Raycast(Vector3 direction, float reach) =>
        Physics.Raycast(Eye.Position, direction, reach, GunBulletBase.Shootable);

    protected virtual void PlayShotClip()
    {
        anim.Play(ShotClip);
        RewindShotClip();
        anim.Sample();
    }

    /// <summary>Aimed, only the end of the clip plays, so that the sights stay on the target.</summary>
    protected virtual void RewindShotClip() => anim[ShotClip].NormalizedTime = isAimed ? AimedClipStart : 0;

    protected virtual void Discharge()
    {
        float spread = isAimed ? 0 : (aimPoint as GameAimPointNormal)?.Spread ?? DefaultSpread;
        var hit = Raycast(Deflected(RandomOffset() * spread), MaxRange);
        Launch(Parts.specialBullet ?? PrefabResources.Get(BulletTemplate), Muzzle.Position, hit, MissTarget);
    }

    protected virtual void Recoil()
    {
        bool isPistol = gunType == GunType.Pistol;
        float viewKick = isPistol ? 1.2f : 0.5f;
        float weaponJitter = isAimed ? 0.1f : 0.5f;
        float cameraJitter = !isPistol ? 5 : isAimed ? 1 : 3;
        Rig.fireRot.ApplyFire(Force * viewKick);
        Rig.fireShake.ApplyFire(Force * WeaponKickback, Force * weaponJitter);
        Rig.mainFireShake.ApplyFire(Force * CameraKickback, Force * cameraJitter);
    }

    /// <summary>Fires a bullet at the hit or, after a miss, at the far point.</summary>
    protected void Launch(SceneObject? template, Vector3 start, RaycastHit? hit, Vector3 farPoint, float damageFactor = 1)
    {
        if (template == null || GunBulletBase.Take(template, start) is not { } bullet) return;
        bullet.baseDmg = Stats.baseDmg * damageFactor * GameWeaponController.DamageFactor;
        bullet.basePower = Stats.basePower;
        if (hit is { } met) bullet.SetTarget(met);
        else bullet.SetTarget(farPoint);
    }

    protected void ReportShot() => Fired?.Invoke();

    protected virtual void Fire()
    {
        // A shot waits for the first step after the interval. The next one gets that time back.
        double due = lastFireTime + fireInterval;
        lastFireTime = Time.Real - due < Time.RealDelta ? due : Time.Real;
        lightTimer = lightTime;
        // Inactive until the end of this step, so that lights with a fade of their own restart it.
        lightProj.Active = false;
        GameMenu.INSTANCE?.lightProj.Show(GlowTime);
        PlayShotClip();

        Discharge();
        Recoil();
        (isAimed ? scope : aimPoint)?.Shoot(Force);
        if (HasMuzzleFlash) Barrel.Flash?.SetFire();
        if (ShellTemplate != null) Barrel.Eject(ShellTemplate);
        if (Time.Speed >= 0.5f) AudioManager.INSTANCE.Play(ShotSound, ShotVolume);
        else if (SlowMotionSound != null) AudioManager.INSTANCE.PlayIgnoreTimeScale(SlowMotionSound);
        ReportShot();

        if (currentClipBullet <= 0 && currentBullet > 0 && ReloadsAtOnce) Reload();
    }
}
