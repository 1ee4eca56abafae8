namespace Linxi.Game;

// The shot: decided by a ray from the eye, carried to its target by a bullet.
public partial class GameWeaponGun
{
    protected const string NormalBullet = "Weapon/Bullet/BulletNormal";
    protected const float Reach = 1000;

    string shotSound = "";

    /// <summary>Raised for each pull of the trigger that fires.</summary>
    public event Action? Fired;

    protected static SceneObject Eye => Rig.mainCameraTrans;

    /// <summary>Seconds of light on the walls, and of glow on the HUD.</summary>
    protected virtual float lightTime => 0.15f;
    protected virtual float GlowTime => 0.1f;

    protected virtual float ShotVolume => 0.6f;

    /// <summary>The template of what flies out of the gun, if anything does.</summary>
    protected virtual string? SpentCase => "Weapon/shell";

    /// <summary>Whether the shot that empties the clip starts the reload itself.</summary>
    protected virtual bool ReloadsAtOnce => !GameWeaponController.isAmmoBoxOn;

    /// <summary>Where a bullet flies that hits nothing.</summary>
    protected Vector3 FarAhead => Muzzle.Position + Eye.Forward * 500;

    protected float Force => isAimed ? Stats.fireForceAimed : Stats.fireForce;

    /// <summary>The eye's direction, moved by so much to the right and up for every unit ahead.</summary>
    protected static Vector3 Deviated(Vector2 offset) => Eye.Forward + Eye.Right * offset.X + Eye.Up * offset.Y;

    protected static Vector2 DrawOffset() => new(Rng.Play.Range(-1f, 1f), Rng.Play.Range(-1f, 1f));

    protected static RayHit? Cast(Vector3 direction, float reach) =>
        Physics.Ray(Eye.Position, direction, reach, LayerMask.Except("2DUI"));

    /// <summary>Aimed, only the end of the clip plays, so that the sights stay on the target.</summary>
    protected virtual void RewindShotClip() => anim["SHOOT"].NormalizedTime = isAimed ? 0.8f : 0;

    protected virtual void Discharge()
    {
        float spread = isAimed ? 0 : (aimPoint as GameAimPointNormal)?.Spread ?? 0.01f;
        var hit = Cast(Deviated(DrawOffset() * spread), Reach);
        Launch(Parts.specialBullet ?? PrefabResources.Get(NormalBullet), Muzzle.Position, hit, FarAhead);
    }

    protected virtual void Recoil()
    {
        bool isPistol = gunType == GunType.Pistol;
        Rig.fireRot.ApplyFire(Force * (isPistol ? 1.2f : 0.5f));
        Rig.fireShake.ApplyFire(Force * 10, Force * (isAimed ? 0.1f : 0.5f));
        Rig.mainFireShake.ApplyFire(Force * 5, Force * (!isPistol ? 5 : isAimed ? 1 : 3));
    }

    /// <summary>Sends a bullet to what was hit or, after a miss, to the far point.</summary>
    protected void Launch(SceneObject? template, Vector3 start, RayHit? hit, Vector3 farPoint, float damageShare = 1)
    {
        if (template == null || GunBulletBase.Take(template, start) is not { } bullet) return;
        bullet.baseDmg = Stats.baseDmg * damageShare * (GameWeaponController.isDoubleDmgOn ? 3 : 1);
        bullet.basePower = Stats.basePower;
        if (hit is { } met) bullet.SetTarget(met);
        else bullet.SetTarget(farPoint);
    }

    void Fire()
    {
        lastFireTime = Time.Real;
        lightTimer = lightTime;
        // Off until the end of this step, so that lights which fade by themselves flare up anew.
        lightProj.Active = false;
        GameMenu.INSTANCE?.lightProj.Show(GlowTime);
        anim.Play("SHOOT");
        RewindShotClip();
        anim.Sample();

        Discharge();
        Recoil();
        (isAimed ? scope : aimPoint)?.Shoot(Force);
        Parts.muzzleFlash?.SetFire();
        if (SpentCase != null && shellNode != null) GameWeaponShell.Show(shellNode, shellSpeed, SpentCase);
        if (Time.Speed < 0.5f) AudioManager.INSTANCE.PlayIgnoreTimeScale("Gun/Special/shoot_slowmotion");
        else AudioManager.INSTANCE.Play(shotSound, ShotVolume);
        Fired?.Invoke();

        if (currentClipBullet <= 0 && currentBullet > 0 && ReloadsAtOnce) Reload();
    }
}
