/*
 * Runs a dog that hunts with the base behaviour until another dog's death unsettles it. Die
 * reports the death to StgZombieBornDealer, and NotifyDogDie then decides by chance whether this
 * dog enters STATE_THREATENED. ProcessThreatened holds it there for 2 to 5 seconds, barking or
 * walking backwards, and then sends it into STATE_MOVE or STATE_RUNAWAY. A fleeing dog leaves the
 * fight through ProcessRunAway once its time is up. Both extra states count with the same timer,
 * which is set to zero on entering each.
 */
namespace Linxi.Game;

/// <summary>
/// A fast dog that hunts in a pack. When a dog dies, those near it may lose their nerve: they bark or back off, and then charge
/// or flee.
/// </summary>
public sealed class ZombieDogWeak : ZombieSpecial
{
    public const int STATE_THREATENED = 10, STATE_RUNAWAY = 11;

    const float ThreatenedRate = 0.5f, FleeChance = 0.5f;
    const float ChargeSpeed = 6, FadeSeconds = 1;
    static readonly Gait Loping = Striding(2);

    float threatenedTime, runAwayTime;
    bool isWalkBack, hasFlinched;

    public override string? StateMachine => null;
    public override string VoiceFolder => "zdog";
    public override bool IsLow => true;
    public override IEnumerable<string> Templates => ["Effect/ZombieTongueBite" + Profile.RiverCrabString];

    protected override Gait Gait => Loping;
    protected override float FlinchPause => 1;
    protected override bool SteersIntoTurns => true;
    /// <summary>
    /// The "or" joins the three states into one pattern, so !isDead applies to all of them and not
    /// just to STATE_MOVE.
    /// </summary>
    protected override bool IsAdvancing => !isDead && state is STATE_MOVE or STATE_THREATENED or STATE_RUNAWAY;
    protected override string LocomotionState => "MOVE";
    /// <summary>
    /// Rolled anew at each read, so read it once per death and keep the result if it is needed
    /// twice.
    /// </summary>
    protected override string DeathState => Rng.Gameplay.Value >= 0.5f ? "DIE1" : "DIE2";
    protected override string? ApproachCry => null;

    public void AnimatorBite()
    {
        lastAttackTime = Time.Now;
        if (HurtVictim(attackDmg) && Owner.Find("Bip01 Head") is { } mouth)
            ShowMarks("Effect/ZombieTongueBite", mouth.Position, 1, Rng.Cosmetic.Range(-10f, 10f));
    }

    /// <summary>Called when a dog nearby has died.</summary>
    public void NotifyDogDie()
    {
        // A dog already frightened is left alone, so a second death nearby doesn't restart its
        // timer. Of 16 others about 8 are threatened; some 4 of those walk back and 2 of these
        // flee, while the other 6 charge.
        if (state is STATE_THREATENED or STATE_RUNAWAY || hp <= 0 || Rng.Gameplay.Value > ThreatenedRate) return;
        state = STATE_THREATENED;
        timer = 0;
        threatenedTime = Rng.Gameplay.Range(2f, 5f);
        isWalkBack = Rng.Gameplay.Value >= 0.5f;
        anim.SetBool("isThreatened", true);
        Threaten();
        Speak(isWalkBack ? "back" : "roar", ZombieAudioType.APPROACH);
    }

    /// <summary>
    /// Doesn't call base.SetProp: StateMachine is null here, so there is none to set, and the clip
    /// speed isn't varied as it is for the other special enemies.
    /// </summary>
    protected override void SetProp()
    {
        desireSpeed = Rng.Gameplay.Range(2f, 4f);
        acc = Rng.Gameplay.Range(2f, 3f);
        anim.SetFloat("IdleBlend", Rng.Gameplay.Value);
    }

    protected override void ProcessState()
    {
        switch (state)
        {
            case STATE_THREATENED: ProcessThreatened(); break;
            case STATE_RUNAWAY: ProcessRunAway(); break;
            default: base.ProcessState(); break;
        }
    }

    protected override void BeginAttack()
    {
        anim.CrossFade(Rng.Gameplay.Value >= 0.5f ? "ATTACK1" : "ATTACK2", 0.05f);
        Speak("attack", ZombieAudioType.ATTACK);
    }

    protected override void Flinch()
    {
        base.Flinch();
        hasFlinched = true;
    }

    protected override void Groan() => Speak(state == STATE_RUNAWAY ? "roar" : "wander", ZombieAudioType.WALK);

    protected override void Die()
    {
        base.Die();
        StgZombieBornDealer.NotifyAllDogsDie(Owner.Position);
    }

    void Threaten()
    {
        hasFlinched = false;
        currentSpeed = isWalkBack ? -1 : 0;
        anim.CrossFade(isWalkBack ? "WALK_BACK" : "BARK", 0.15f);
    }

    void ProcessThreatened()
    {
        timer += Time.Delta;
        // A flinch replaces the clip, and Moved sets currentSpeed to 0 for the length of
        // FlinchPause. Once that has passed, Threaten restores both the clip and the backward
        // speed of -1.
        if (hasFlinched && Time.Now - lastAttackedTime >= FlinchPause) Threaten();
        if (timer < threatenedTime) return;
        timer = 0;
        bool flees = isWalkBack && Rng.Gameplay.Value > FleeChance;
        state = flees ? STATE_RUNAWAY : STATE_MOVE;
        runAwayTime = Rng.Gameplay.Range(5f, 8f);
        // ProcessRunAway doesn't call FollowGoal, so the flight heads for the place set here
        // instead of the prey.
        if (flees) SetAgentDestination(preAgentPos);
        // Charging and fleeing dogs alike get the higher speed and acc, and keep them, since
        // SetProp's lower values aren't restored here.
        desireSpeed = ChargeSpeed;
        acc = Rng.Gameplay.Range(10f, 12f);
        // Drops the -1 of a dog that was walking backwards, so that it sets off from a standstill.
        currentSpeed = 0;
        anim.SetBool("isThreatened", false);
        anim.CrossFade(LocomotionState, 0.15f);
    }

    void ProcessRunAway()
    {
        timer += Time.Delta;
        Accelerate();
        FollowPath();
        if (timer < runAwayTime) return;
        noHurt = true; // A dog that has fled can't be killed while it fades.
        LeaveFight(Vanish(FadeSeconds));
    }
}
