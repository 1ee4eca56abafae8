namespace Linxi.Game;

/// <summary>
/// The default gun, and the base of all other kinds. It keeps its rhythm on real time; slow motion only halves its rate of fire.
/// This part is its cycle of equipping, firing and reloading.
/// </summary>
public partial class GameWeaponGun : GameWeapon
{
    public enum State { IDLE, FIRE, RELOAD, UNEQUIP, EQUIP, AIM }

    // Six steps are 0.1 s, also when their sum falls short by a rounding error.
    const float Tolerance = 0.001f;

    // The rounds are in the clip a little before the hands are back.
    const float ReloadedShare = 0.9f;

    double lastFireTime = double.NegativeInfinity;
    float lightTimer;
    string? pacedClip;

    // A click that is over within one step still fires, or reloads.
    bool isShotOwed;

    public State state { get; private set; }

    public float fireInterval => Stats.baseFrate / Math.Min(CommonTools.SlowTimeScale, 1);

    public virtual bool canFire => HasRested(fireInterval) && canReload;
    public bool canReload => canChange && state != State.RELOAD;
    public bool canChange => state is not (State.UNEQUIP or State.EQUIP);

    /// <summary>Seconds in the present state.</summary>
    protected float timer { get; private set; }

    protected virtual float equipSpeed => 1.25f;
    protected virtual float SlowestShotClip => 0.6f;
    protected virtual float ReloadVolume => 0.5f;

    /// <summary>The share of the fire interval that passes before a held trigger reloads an empty clip.</summary>
    protected virtual float ReloadWait => 0.5f;

    protected virtual bool ShowsFreeAmmo => true;

    protected string ReloadSound { get; private set; } = "";

    protected bool IsClipFilled => timer >= ReloadedShare * Stats.baseReloadTime;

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
        if (currentBullet <= 0)
        {
            AudioManager.INSTANCE.Play("Gun/block");
            return;
        }
        PullTrigger();
    }

    public override void FireUp()
    {
        isFiring = false;
        if (state == State.FIRE && !isShotOwed) Enter(Ready);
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
        shotSound = $"Gun/{weaponName}_Shoot";
        ReloadSound = $"Gun/{weaponName}_Reload";
        float fireSpeed = anim["SHOOT"].Length / Stats.baseFrate;
        if (fireSpeed < 1) anim["SHOOT"].Speed = Math.Max(fireSpeed, SlowestShotClip);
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

    /// <summary>Called as a reload begins.</summary>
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

    /// <summary>A run or an injection cuts a reload short.</summary>
    protected virtual void HurryReload() => ReloadEnd();

    protected void Reload()
    {
        ReloadBegan();
        ReleaseAim();
        Enter(State.RELOAD);
    }

    /// <summary>Goes on with what the trigger asks for.</summary>
    protected void Resume() => Enter(isFiring ? State.FIRE : Ready);

    protected bool HasRested(float seconds) => Time.Real - lastFireTime >= seconds - Tolerance;

    /// <summary>Keeps a clip running at its pace whatever the game's speed. One that has just ended is not begun again.</summary>
    protected void PlayInRealTime(string clip, float speed)
    {
        anim[clip].Speed = Time.Delta > 0 ? speed * Time.RealDelta / Time.Delta : 0;
        if (clip != pacedClip) anim.CrossFade(clip, state == State.EQUIP ? 0 : 0.08f * Time.Speed);
        pacedClip = clip;
    }

    void Enter(State next) => (state, timer, isShotOwed, pacedClip) = (next, 0, false, null);

    void PullTrigger()
    {
        Enter(State.FIRE);
        isShotOwed = true;
    }

    void ProcessReady(string clip)
    {
        if (HasRested(Stats.baseFrate) && !anim.IsPlaying(clip)) anim.CrossFade(clip, 0.3f * Time.Speed);
        if (isFiring) PullTrigger();
    }

    void ProcessFire()
    {
        isShotOwed = false;
        if (canFire && TakeRound()) Fire();
        else if (currentClipBullet <= 0 && !GameWeaponController.isAmmoBoxOn && HasRested(ReloadWait * fireInterval)) RunDry();
        if (state == State.FIRE && !isFiring) Enter(Ready);
    }

    bool TakeRound()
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
