/*
 * Switches between STATE_IDLE, which searches for a target, and STATE_SHOOT, which turns to it and
 * fires; Enter clears the timer at each change. TakeBlow may replace targetZombie in either state,
 * so ProcessShoot checks it anew each step. Subclasses supply the stance and the sound.
 */
namespace Linxi.Game;

/// <summary>
/// A person who shoots at the nearest zombie in sight, and whose kills count for the hero. Parameters: health, damage, shots per
/// second, accuracy.
/// </summary>
public abstract class ArmedPerson : ProtectedPerson
{
    public const int STATE_IDLE = 0, STATE_SHOOT = 1;

    const string Bullet = "Weapon/Bullet/BulletNormal";

    static readonly FloatRange LowAimHeight = new(0.5f, 2);

    public SceneObject muzzleTrans;
    public MuzzleFlash? muzzleFlash;
    public float shootDmg = 1;

    /// <summary>100 hits the exact spot; lower values scatter.</summary>
    public float accuracy = -100;

    public ZombieAbs? targetZombie { get; private set; }

    /// <summary>Seconds until the next shot.</summary>
    public float shootInterval { get; protected set; }

    protected abstract ShootingStance Stance { get; }
    protected abstract string ShotSound { get; }

    protected sealed override void ReadParameters(ParameterReader parameters)
    {
        // Stays 0 when no positive rate is read, which keeps the present interval and avoids
        // dividing by zero. A rate of 4 gives 0.25 seconds.
        float shotsPerSecond = 0;
        parameters.ReadPositive(ref maxBlood).ReadPositive(ref shootDmg).ReadPositive(ref shotsPerSecond).Read(ref accuracy);
        if (shotsPerSecond > 0) SetShootInterval(1 / shotsPerSecond);
    }

    protected virtual void SetShootInterval(float seconds) => shootInterval = seconds;

    protected override void ProcessState()
    {
        if (state == STATE_IDLE) ProcessIdle();
        else if (state == STATE_SHOOT) ProcessShoot();
    }

    protected override void TakeBlow(bool isFirstWound)
    {
        base.TakeBlow(isFirstWound);
        TryFlinch(Stance.Flinch);
        // Turns him to the nearest zombie even in the middle of a fight; if none is found,
        // ProcessShoot goes back to idle.
        targetZombie = DetectZombie();
    }

    protected virtual void Fire(ZombieAbs zombie)
    {
        anim.Play(Stance.Shot);
        AudioManager.INSTANCE.PlayAt(ShotSound, muzzleTrans.Position, volume: 0.85f);
        var (feet, muzzle) = (zombie.Owner.Position, muzzleTrans.Position);
        // A zombie that is low is aimed at between 0.5 and 2 above its feet, whatever the stance.
        float height = (zombie.IsLow ? LowAimHeight : Stance.AimHeight).Pick(Rng.Gameplay);
        Marksmanship.Shoot(Bullet, muzzle, feet + new Vector3(0, height, 0), Vector3.Distance(feet, muzzle), accuracy, shootDmg);
        muzzleFlash?.SetFire();
    }

    protected void Enter(int newState)
    {
        state = newState;
        timer = 0;
    }

    void ProcessIdle()
    {
        targetZombie = DetectZombie();
        if (targetZombie == null) return;
        Enter(STATE_SHOOT);
        anim.SetBool("ShootReady", true);
    }

    void ProcessShoot()
    {
        // Comes before the timer is advanced, so recovering also puts off the next shot.
        if (SecondsSinceFlinch < Stance.RecoverTime) return;
        timer += Time.Delta;
        if (targetZombie.Alive() is not { hp: > 0 } zombie)
        {
            Enter(STATE_IDLE);
            anim.SetBool("ShootReady", false);
            return;
        }
        // Turns in each step, not just when a shot is due, so that he can be facing the zombie by
        // then.
        float facing = Marksmanship.TurnTo(Owner, zombie.Owner.Position, Stance.TurnRate);
        if (timer < shootInterval) return;
        // Cleared before the facing test: if he isn't turned far enough, he waits the same
        // interval again before the next try.
        timer = 0;
        if (facing < Stance.MinFacing) return;
        shootInterval = Stance.Interval.Pick(Rng.Gameplay);
        Fire(zombie);
    }

    /// <summary>
    /// The distance is negated so that the nearest zombie gets the highest score.
    /// </summary>
    ZombieAbs? DetectZombie() => Marksmanship.DetectZombie(muzzleTrans.Position, static (_, distance) => -distance);
}
