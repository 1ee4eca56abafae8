/*
 * Step runs one of three states: idle finds a target, shooting turns and fires, reloading waits.
 * Fire starts a reload when the clip is empty, idle does so when it is half empty, and EndReload
 * leads back to idle. The states share one timer. The built-in stats hold until idle first sees a
 * weapon on the hero and passes it to SetWeapon.
 */
namespace Linxi.Game;

/// <summary>
/// An ally with a rifle. He fights with the hero's weapon, fully upgraded, and targets the zombie with the most danger for its
/// remaining health. His kills don't count for the hero.
/// </summary>
public class GamePersonAR : Component
{
    public const int STATE_IDLE = 0, STATE_SHOOT = 1, STATE_RELOAD = 2;

    const string Bullet = "Weapon/Bullet/BulletNormalOther";
    const int FullPower = 1000;
    const float PauseAfterKill = 0.5f, IdleBeforeReload = 1, ReloadExtra = 0.5f, ReloadClipLength = 2;
    const float TurnRate = 1.25f, PitchRate = 10, MinFacing = 0.9f;
    const float HeadScatter = 0.3f, RetargetChance = 0.5f;

    public MuzzleFlash muzzleFlash;

    /// <summary>100 hits the exact spot; lower values scatter.</summary>
    public float accuracy;

    public float shootHeadRate = 0.3f;

    bool isWeaponLoaded;
    float timer;

    public int state { get; private set; }
    public ZombieAbs? targetZombie { get; private set; }
    public float shootDmg { get; private set; } = 1;
    public float shootInterval { get; private set; } = 0.2f;
    public float reloadTime { get; private set; } = 2;
    public int clipVolume { get; private set; } = 10;
    public int currentClipBullet { get; private set; } = 10;

    /// <summary>Multiplies the scatter.</summary>
    protected virtual float ScatterFactor => 1;

    /// <summary>Extra seconds between shots, on top of the weapon's interval.</summary>
    protected virtual float ShotDelay => 0;

    Animator anim => field ??= Owner.Require<Animator>();

    Vector3 Muzzle => muzzleFlash.Owner.Position;

    /// <summary>Takes over the stats of a weapon.</summary>
    /// <param name="power">Each 200 raise all parts of the weapon by one level; the rest raises some of them by one more.</param>
    public virtual void SetWeapon(string weaponName, int power)
    {
        // An unknown weapon leaves the present stats untouched.
        if (GunDataResources.GetGun(weaponName)?.GetTotalAccessory(LevelsFor(power)) is not { } sheet) return;
        shootDmg = sheet.dmg / GameWeaponController.dmgReduce;
        shootInterval = 1 / sheet.frate;
        // He takes one and a half times as long to reload as the weapon's own figure.
        reloadTime = sheet.reloadTime * 1.5f;
        clipVolume = currentClipBullet = (int)MathF.Round(sheet.clipVolume);
    }

    public static int[] LevelsFor(int power)
    {
        // Power 520 gives all = 2 and rest = 120, so with a higher MaxLevel the result is 3, 2, 3,
        // 3, 2, 2. Negative power yields the lowest level throughout.
        int all = Math.Clamp(power / 200, 0, GunLevels.MaxLevel), rest = power % 200;
        int More(int threshold) => all < GunLevels.MaxLevel && rest >= threshold ? all + 1 : all;
        return [More(31), More(151), More(101), More(51), all, all];
    }

    protected override void Started()
    {
        PrefabResources.Load(Bullet);
        anim.SetFloat("FireType", 0);
    }

    protected override void Step()
    {
        // Goes on only if there is a hero controller whose isLoaded is false; without one he does
        // nothing.
        if (HeroController.INSTANCE is not { isLoaded: false }) return;
        timer += Time.Delta;
        switch (state)
        {
            case STATE_IDLE: ProcessIdle(); break;
            case STATE_SHOOT: ProcessShoot(); break;
            // Until the time is up no case matches and he just waits: a reloadTime of 2 ends after
            // 2.5 seconds.
            case STATE_RELOAD when timer >= reloadTime + ReloadExtra: EndReload(); break;
        }
    }

    void ProcessIdle()
    {
        if (!isWeaponLoaded)
        {
            if (GameWeapon.Current is not { } heroWeapon) return;
            // Set once and never cleared, so he keeps these stats when the hero changes weapons
            // later.
            isWeaponLoaded = true;
            SetWeapon(heroWeapon.weaponName, FullPower);
        }
        targetZombie = DetectZombie();
        // For the first second without a target ShootReady is left alone, so he doesn't lower the
        // weapon between two zombies.
        if (targetZombie == null && timer < IdleBeforeReload) return;
        anim.SetBool("ShootReady", targetZombie != null);
        if (targetZombie != null) Enter(STATE_SHOOT);
        else if (currentClipBullet <= clipVolume / 2) Reload();
    }

    void ProcessShoot()
    {
        if (targetZombie.Alive() is not { hp: > 0 } zombie)
        {
            // The timer was last cleared by a shot or on entering the state, so the pause counts
            // from there.
            if (timer >= PauseAfterKill) Enter(STATE_IDLE);
            return;
        }
        float pitch = (zombie.Owner.Position - Owner.Position).Normalized.Y;
        // The share is capped at 1, or a long step would overshoot the angle: 0.02 seconds closes
        // 0.2 of the gap, 0.1 or more all of it.
        anim.SetFloat("VAngle", float.Lerp(anim.GetFloat("VAngle"), pitch, Math.Min(1, PitchRate * Time.Delta)));
        float facing = Marksmanship.TurnTo(Owner, zombie.Owner.Position, TurnRate);
        if (timer < shootInterval + ShotDelay) return;
        // Cleared even if he then isn't facing the zombie, so a missed chance costs a full
        // interval but no bullet.
        timer = 0;
        if (facing > MinFacing) Fire(zombie);
    }

    void Fire(ZombieAbs zombie)
    {
        anim.Play("SHOOT");
        if (GameWeapon.Current is { } heroWeapon) AudioManager.INSTANCE.PlayAt($"Gun/{heroWeapon.weaponName}_Shoot", Muzzle, volume: 0.5f);
        bool atHead = Rng.Gameplay.Value <= shootHeadRate;
        float distance = Vector3.Distance(zombie.Owner.Position, Muzzle) * ScatterFactor;
        // Head shots pass on a shortened distance to scatter less: 20 units count as 6.
        Marksmanship.Shoot(Bullet, Muzzle, AimPoint(zombie, atHead), atHead ? distance * HeadScatter : distance, accuracy,
            shootDmg);
        muzzleFlash.SetFire();
        // On about half of the shots he looks for a better target; otherwise he stays with this
        // one.
        if (Rng.Gameplay.Value >= RetargetChance) targetZombie = DetectZombie();
        if (--currentClipBullet <= 0) Reload();
    }

    /// <summary>
    /// Without the collider it falls back to a fixed height above the feet, 3 for the head and 1.8
    /// for the body.
    /// </summary>
    static Vector3 AimPoint(ZombieAbs zombie, bool atHead) =>
        (atHead ? zombie.zombieHeadCollider : zombie.zombieBodyCollider)?.Bounds.Center
        ?? zombie.Owner.Position + new Vector3(0, atHead ? 3 : 1.8f, 0);

    void Reload()
    {
        // Stretches the animation to reloadTime: at 4 seconds it plays at half speed. EndReload
        // has to restore the speed.
        anim.Speed = ReloadClipLength / reloadTime;
        anim.CrossFade("RELOAD", 0.2f);
        state = STATE_RELOAD;
    }

    void EndReload()
    {
        anim.Speed = 1;
        currentClipBullet = clipVolume;
        Enter(STATE_IDLE);
    }

    void Enter(int newState)
    {
        state = newState;
        timer = 0;
    }

    /// <summary>
    /// The score rises as health falls, so a zombie he has already wounded tends to remain the
    /// target.
    /// </summary>
    ZombieAbs? DetectZombie() => Marksmanship.DetectZombie(Muzzle, static (zombie, _) => zombie.dangerLevel / zombie.hp);
}
