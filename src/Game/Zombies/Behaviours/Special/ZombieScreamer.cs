namespace Linxi.Game;

/// <summary>
/// An enemy that stops at half its health and screams, which takes controls and look from the hero, and runs from then on. It has
/// to draw breath first: killed in time, it stays silent.
/// </summary>
public sealed class ZombieScreamer : ZombieSpecial
{
    public const int STATE_ROAR = 10;

    const float RoarTime = 3.5f;
    static readonly Vector3 ViewShake = new(0.2f, 0.2f, 0.5f);
    static readonly Vector2 DisplayShake = new(12, 6);
    static readonly Gait Tripping = Striding(1.7f, braking: 0.5f, maxGroanInterval: 4);

    float roarHp;
    bool isRoared;
    BossFaceAir? breath;

    public override string StateMachine => "sp.screamer";
    public override string VoiceFolder => "zscreamer";
    public override IEnumerable<string> Templates => [BossFaceAir.Template];
    public override bool CanBeLured => state != STATE_ROAR;

    /// <summary>Whether the scream holds the hero now.</summary>
    public bool isRoaring { get; private set; }

    protected override string Medal => "screamer";
    protected override Gait Gait => Tripping;
    protected override bool CanFlinch => state != STATE_ROAR;
    protected override float IgnoredHitStagger => 0.1f;

    public void AnimatorRightAttack()
    {
        if (LandAttack()) ShowAttackBlood(-1, false, Rng.Cosmetic.Range(45f, 60f));
    }

    /// <summary>Called by the animation event at which the breath is drawn and the scream begins.</summary>
    public void AnimatorRoar()
    {
        if (hp <= 0 || state != STATE_ROAR || MissionHasEnded || GameMenu.INSTANCE is not { } hud) return;
        isRoaring = true;
        specialAttacks++;
        anim.SetBool("Roar", false);
        hud.gameController.canControl.Hold(this);
        GameCameraController.INSTANCE!.canMove.Hold(this);
        HeroShake.Start(ViewShake, DisplayShake);
        AudioManager.INSTANCE.Play("Zombie/reborn_roar");
        AudioManager.INSTANCE.Play("Zombie/zscreamer/roar", pitch: 1.3f);
        hud.talkController.TalkAsHero("hero_frozen");
        ScreenEffect.INSTANCE?.ChangeQuality(ScreenQuality.High);
        breath = ScreenEffect.INSTANCE?.PlayBossFaceAirEffect();
    }

    protected override void React(Wound wound)
    {
        base.React(wound);
        if (state != STATE_MOVE || isRoared || hp <= 0 || hp > roarHp || isDead || MissionHasEnded) return;
        isRoared = true;
        state = STATE_ROAR;
        timer = 0;
        currentSpeed = 0;
        agent.Stopped = true;
        anim.SetBool("Roar", true);
        anim.CrossFade("ATTACKED", 0.15f);
    }

    protected override void SetProp()
    {
        base.SetProp();
        desireSpeed = Rng.Gameplay.Range(1f, 1.25f);
        roarHp = hp / 2;
    }

    protected override void ProcessState()
    {
        if (state == STATE_ROAR) ProcessRoar();
        else base.ProcessState();
    }

    protected override void BeginAttack() => anim.CrossFade("ATTACK", 0.05f);

    protected override void Die()
    {
        EndScream();
        base.Die();
    }

    protected override void Disabled() => EndScream();

    // Slow motion, such as an injection's, must not make the scream last longer.
    void ProcessRoar()
    {
        timer += Time.UnpausedDelta;
        if (timer < RoarTime && !MissionHasEnded) return;
        EndScream();
        state = STATE_MOVE;
        desireSpeed = Rng.Gameplay.Range(2.4f, 2.6f);
        anim.SetBool("Roar", false);
        anim.CrossFade(LocomotionState, 0.3f);
    }

    /// <summary>Gives the hero back the controls that this scream took; another one may still hold them.</summary>
    void EndScream()
    {
        if (!isRoaring) return;
        isRoaring = false;
        GameMenu.INSTANCE?.gameController.canControl.Release(this);
        GameCameraController.INSTANCE?.canMove.Release(this);
        if (StgZombieBornDealer.zombies.Exists(static other => other is ZombieScreamer { isRoaring: true })) return;
        HeroShake.Stop();
        breath.Alive()?.Stop();
    }
}
