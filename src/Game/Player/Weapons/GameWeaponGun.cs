namespace Linxi.Game;

/// <summary>
/// The default gun, and the base of all others. It runs on real time; slow motion at most halves its rate of fire.
/// This part is its state machine of equipping, firing and reloading.
/// </summary>
public partial class GameWeaponGun : GameWeapon
{
    public enum State { IDLE, FIRE, RELOAD, UNEQUIP, EQUIP, AIM }

    // Six steps are 0.1 s, also when their sum falls short by a rounding error.
    const float Tolerance = 0.001f;

    // The clip is filled a little before the end of the reload animation.
    const float ClipFilledFraction = 0.9f;

    const float ActionFadeTime = 0.08f;

    double lastFireTime = double.NegativeInfinity;
    float lightTimer;
    string? realTimeClip;

    // A click that is released within one step still fires, or reloads.
    bool isShotPending;

    public State state { get; private set; }

    public float fireInterval => ShotInterval / Math.Min(CommonTools.SlowTimeScale, 1);

    public virtual bool canFire => HasRested(fireInterval) && canReload;
    public bool canReload => canChange && state != State.RELOAD;
    public bool canChange => state is not (State.UNEQUIP or State.EQUIP);

    /// <summary>Seconds in the current state.</summary>
    protected float timer { get; private set; }

    /// <summary>Seconds from shot to shot at full speed.</summary>
    protected virtual float ShotInterval => Stats.baseFrate;

    /// <summary>Whether the gun may return to its idle clip after the last shot.</summary>
    protected virtual bool IsShotOver => HasRested(Stats.baseFrate);

    /// <summary>Whether a pull of the trigger only clicks.</summary>
    protected virtual bool IsSpent => currentBullet <= 0;

    protected virtual float ReadyFadeTime => 0.3f;
    protected virtual float equipSpeed => 1.25f;
    protected virtual float MinShotClipSpeed => 0.6f;
    protected virtual float ReloadVolume => 0.5f;

    /// <summary>The fraction of the fire interval after which a held trigger reloads an empty clip.</summary>
    protected virtual float EmptyReloadDelay => 0.5f;

    protected virtual bool ShowsFreeAmmo => true;

    protected string ShotSound { get; private set; } = "";
    protected string ReloadSound { get; private set; } = "";

    protected bool IsClipFilled => timer >= ClipFilledFraction * Stats.baseReloadTime;

    State Ready => isAimed ? State.AIM : State.IDLE;

    public override void Reset()
    {
        isFiring = false;
        Enter(State.EQUIP);
        Move(seconds: 0);
        anim["EQUIP"].Time = 0;
        PlayInRealTime("EQUIP", equipSpeed);
        anim.Sample();
    }

    public override void FireDown()
    {
        isFiring = true;
        if (!canFire) return;
        if (IsSpent)
        {
            AudioManager.INSTANCE.Play("Gun/block");
            return;
        }
        PullTrigger();
    }

    public override void FireUp()
    {
        isFiring = false;
        if (state == State.FIRE && !isShotPending) Enter(Ready);
    }

    public override void ReloadClick()
    {
        if (canReload && currentBullet > currentClipBullet && currentClipBullet < clipCapacity) Reload();
    }

    public override void ChangeClick()
    {
        if (!canChange) return;
        ReleaseAim();
        aimPoint?.Hide();
        isFiring = false;
        Enter(State.UNEQUIP);
    }

    protected override void Assembled()
    {
        PrefabResources.Load(BulletTemplate);
        ShotSound = $"Gun/{weaponName}_Shoot";
        ReloadSound = $"Gun/{weaponName}_Reload";
        float fireSpeed = anim[ShotClip].Length / Stats.baseFrate;
        if (fireSpeed < 1) anim[ShotClip].Speed = Math.Max(fireSpeed, MinShotClipSpeed);
    }

    protected override void Step()
    {
        float seconds = UpdateRealTimeDelta();
        if (Time.Stopped)
        {
            isFiring = false;
            if (state == State.FIRE) Enter(Ready);
            return;
        }

        timer += seconds;
        lightTimer = Math.Max(0, lightTimer - seconds);
        switch (state)
        {
            case State.IDLE: ProcessReady("IDLE"); break;
            case State.AIM: ProcessReady("AIM"); break;
            case State.FIRE: ProcessFire(); break;
            case State.RELOAD: ProcessReload(seconds); break;
            case State.EQUIP: ProcessEquip(); break;
            case State.UNEQUIP: ProcessUnequip(); break;
        }
        lightProj.Active = lightTimer > 0;
    }

    /// <summary>Called at the start of a reload.</summary>
    protected virtual void ReloadBegan()
    {
        float pitch = ClipManager.GetClip(ReloadSound) is { } clip ? MathF.Sqrt(clip.Length / Stats.baseReloadTime) : 1;
        AudioManager.INSTANCE.PlayIgnoreTimeScale(ReloadSound, ReloadVolume, pitch);
    }

    protected virtual void ProcessReload(float seconds)
    {
        if (IsClipFilled) ReloadEnd();
        if (timer >= Stats.baseReloadTime) Resume();
        else PlayInRealTime("RELOAD", anim["RELOAD"].Length / Stats.baseReloadTime);
    }

    /// <summary>Called when a run or an injection interrupts a reload.</summary>
    protected virtual void HurryReload() => ReloadEnd();

    protected void Reload()
    {
        ReloadBegan();
        ReleaseAim();
        Enter(State.RELOAD);
    }

    /// <summary>Continues to fire if the trigger is held.</summary>
    protected void Resume() => Enter(isFiring ? State.FIRE : Ready);

    protected bool HasRested(float seconds) => Time.Real - lastFireTime >= seconds - Tolerance;

    /// <summary>Plays a clip at unscaled speed. One that has just ended is not restarted.</summary>
    protected void PlayInRealTime(string clip, float speed)
    {
        anim[clip].Speed = Time.Delta > 0 ? speed * Time.RealDelta / Time.Delta : 0;
        if (clip != realTimeClip) anim.CrossFade(clip, state == State.EQUIP ? 0 : ActionFadeTime * Time.Speed);
        realTimeClip = clip;
    }

    void Enter(State next)
    {
        state = next;
        timer = 0;
        isShotPending = false;
        realTimeClip = null;
    }

    void PullTrigger()
    {
        Enter(State.FIRE);
        isShotPending = true;
    }

    void ProcessReady(string clip)
    {
        if (IsShotOver && !anim.IsPlaying(clip)) anim.CrossFade(clip, ReadyFadeTime * Time.Speed);
        if (isFiring) PullTrigger();
    }

    void ProcessFire()
    {
        isShotPending = false;
        if (canFire && TakeRound()) Fire();
        else if (currentClipBullet <= 0 && !GameWeaponController.isAmmoBoxOn && HasRested(EmptyReloadDelay * fireInterval))
            RunDry();
        if (state == State.FIRE && !isFiring) Enter(Ready);
    }

    protected virtual bool TakeRound()
    {
        if (GameWeaponController.isAmmoBoxOn)
        {
            if (ShowsFreeAmmo) GameItemAmmoBoxEffect.Show();
            return true;
        }
        if (currentClipBullet <= 0) return false;
        currentBullet--;
        currentClipBullet--;
        return true;
    }

    void RunDry()
    {
        if (currentBullet > 0) Reload();
        else isFiring = false;
    }

    void ProcessEquip()
    {
        float equipTime = anim["EQUIP"].Length / equipSpeed;
        PlayInRealTime("EQUIP", equipSpeed);
        if (timer >= equipTime / 2) ShowCrosshair();
        if (timer >= equipTime) Resume();
    }

    void ProcessUnequip()
    {
        PlayInRealTime("UNEQUIP", equipSpeed);
        if (timer >= anim["UNEQUIP"].Length / equipSpeed) UnequipEnd();
    }
}
