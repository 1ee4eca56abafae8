/*
 * Drives an enemy through two phases, split by isFrenzyd. In the first, ProcessMove walks it
 * towards the goal until CanSpit holds; ProcessLittleAttack then brakes it and sets the Attack
 * flag, and the clip's event calls AnimatorSeeAttackSpit to throw the ball. React wears down
 * meatHp beside the normal health, and once that is used up BeginFrenzy starts the roar.
 * AnimatorSeeFrenzy ends the roar, after which ProcessFrenzyWalk and ProcessFrenzyAttack take
 * turns, depending on distance and GoalHasMoved. Both phases share timer for the rhythm of attacks
 * and checkTimeCount for the spacing of checks.
 */
namespace Linxi.Game;

/// <summary>
/// An enemy that spits pus from afar. When the sac on its chest has burst it roars, and then comes running to strike.
/// </summary>
public sealed class ZombieCrystalPolluter : ZombieSpecial
{
    public const int STATE_LITTLE_ATTACK = 100, STATE_FRENZY = 101, STATE_FRENZY_WALK = 102, STATE_FRENZY_ATTACK = 103;

    const float MeatFraction = 0.25f;
    const float SpitFacing = 0.75f, SpitCheckInterval = 1, SpitArc = -7, ChestHeight = 1.5f;
    const float FrenzySpeedFactor = 2.5f, FrenzyCheckInterval = 0.3f, FrenzyBraking = 8;
    const float HitSlowdown = 1.1f;
    static readonly Gait Burdened = Striding(1), Raging = Striding(1.75f);

    float meatHp, startSpitDistance, checkTimeCount;
    /// <summary>
    /// False only during the roar. A hurt clip would cut the roar short, and its closing event, the
    /// only way out of STATE_FRENZY in this class, might then not come.
    /// </summary>
    bool canbeHit = true;

    public bool isFrenzyd { get; private set; }

    public override string StateMachine => "sp.crystalPolluter";
    public override string VoiceFolder => "zpolluter";
    public override IEnumerable<string> Templates => ["Add/ZombieSpitBall"];
    public override bool CanBeLured => state != STATE_FRENZY;

    protected override string Medal => "polluter";
    protected override Gait Gait => isFrenzyd ? Raging : Burdened;
    /// <summary>
    /// With a desireSpeed of 1.5 to 1.6, the frenzied run tops out at 3.75 to 4.
    /// </summary>
    protected override float TopSpeed => isFrenzyd ? FrenzySpeedFactor * desireSpeed : desireSpeed;
    protected override float FlinchPause => 1.5f;
    protected override bool SteersIntoTurns => true;

    // The enemy walks to a halt before it spits.
    protected override bool IsAdvancing => state is STATE_MOVE or STATE_LITTLE_ATTACK or STATE_FRENZY_WALK;

    protected override int ChaseState => isFrenzyd ? STATE_FRENZY_WALK : STATE_IDLE;
    protected override string LocomotionState => isFrenzyd ? "FRENZY_RUN" : "IDLE";
    protected override string DeathState => isFrenzyd ? "frenzy_die" : "death";

    /// <summary>Called by the animation event at which the spit leaves the mouth.</summary>
    public void AnimatorSeeAttackSpit()
    {
        if (HasJustAttacked || hp <= 0) return;
        // Cleared even if no head bone is found, so that a spit without a ball still ends the
        // attack; ProcessLittleAttack sets the flag again after the next attackInterval.
        anim.SetBool("Attack", false);
        if (anim.Bone(HumanoidBone.Head) is { } mouth)
            ThrowAtVictim(PrefabResources.Spawn("Add/ZombieSpitBall", mouth.Position), SpitArc);
    }

    /// <summary>Called by the animation event at the end of the roar.</summary>
    public void AnimatorSeeFrenzy()
    {
        // The enemy may have died during the roar, and must not be put back into a walking state.
        if (hp <= 0) return;
        canbeHit = true;
        state = STATE_FRENZY_WALK;
    }

    public void AnimatorSeeFrenzyAttack()
    {
        if (hp > 0 && LandAttack()) ShowAttackBlood(0, false, Rng.Cosmetic.Range(25, 35));
    }

    protected override void React(Wound wound)
    {
        // Later hits on a dead enemy are ignored, but the deadly wound itself goes through, so the
        // shot that kills can also burst the sac.
        if (hp <= 0 && !wound.IsDeadly) return;
        // Only parts with X of 2 or more drain the sac, and the loss is counted here apart from
        // hp. With 400 hp at the start meatHp is 100, so two such wounds of 60 bring it to -20 and
        // start the frenzy.
        if (wound.Part.X >= 2) meatHp -= wound.Loss;
        LoseSpeed(HitSlowdown, above: desireSpeed / 2);
        SetMultiImage(HitFlashSeconds);
        TryFlinch();
        StgZombieBornDealer.WakeUpAllZombies();
        if (meatHp <= 0 && !isFrenzyd) BeginFrenzy();
    }

    protected override void SetProp()
    {
        base.SetProp();
        desireSpeed = Rng.Gameplay.Range(1.5f, 1.6f);
        slowdownDistance = 6;
        startSpitDistance = Rng.Gameplay.Range(28f, 30f);
        // Takes its share of the starting health, so hp must have its full value before this runs.
        meatHp = MeatFraction * hp;
        TurnBy(Hero.Position - Owner.Position, 1);
    }

    protected override void ProcessState()
    {
        switch (state)
        {
            case STATE_LITTLE_ATTACK: ProcessLittleAttack(); break;
            case STATE_FRENZY_WALK: ProcessFrenzyWalk(); break;
            case STATE_FRENZY_ATTACK: ProcessFrenzyAttack(); break;
            default: base.ProcessState(); break;
        }
    }

    protected override void ProcessMove()
    {
        if (!agent.On) return;
        Advance();
        // IsCheckDue has to stand first: it adds up the frame times and so must run on each
        // walking frame, while the costlier CanSpit with its line check then runs only about once
        // a second.
        if (!IsCheckDue(SpitCheckInterval) || !CanSpit()) return;
        agent.Stopped = true;
        // The first spit therefore comes a full attackInterval after the halt.
        timer = 0;
        state = STATE_LITTLE_ATTACK;
    }

    protected override void Flinch()
    {
        if (canbeHit) anim.CrossFade(isFrenzyd ? "frenzy_hurt" : "hurt", 0.05f);
    }

    void Advance()
    {
        FollowGoal();
        Accelerate();
        FollowPath();
    }

    /// <summary>
    /// Returns true once more than the interval has passed, then counts from zero again. The
    /// counter is shared by both kinds of walk and only runs while one of them calls this.
    /// </summary>
    bool IsCheckDue(float interval)
    {
        checkTimeCount += Time.Delta;
        if (checkTimeCount <= interval) return false;
        checkTimeCount = 0;
        return true;
    }

    bool CanSpit() => DistanceToGoal <= startSpitDistance && Facing(Goal) > SpitFacing
        && HasClearLine(ChestHeight, Victim, ChestHeight);

    void ProcessLittleAttack()
    {
        if (GoalHasMoved)
        {
            anim.SetBool("Attack", false);
            state = STATE_IDLE;
        }
        // IsAdvancing includes this state, so Moved keeps carrying the enemy forward until the
        // speed is zero. From 1.5 with an acc of 2 that takes 0.75 seconds; the lower bound keeps
        // it from sliding backwards.
        currentSpeed = Math.Max(0, currentSpeed - acc * Time.Delta);
        timer += Time.Delta;
        TurnBy(Goal - Owner.Position, timer);
        if (timer < attackInterval) return;
        timer = 0;
        anim.SetBool("Attack", true);
        Speak("spit", ZombieAudioType.ATTACK);
    }

    void BeginFrenzy()
    {
        // Set first, since it keeps React from starting a second frenzy and switches gait, top
        // speed, clips and death state to the second phase.
        isFrenzyd = true;
        canbeHit = false;
        BurstSac();
        state = STATE_FRENZY;
        currentSpeed = 0;
        agent.Stopped = true;
        anim.SetBool("Attack", false);
        anim.SetBool("Frenzy", true);
        anim.CrossFade("frenzy", 0.5f);
        ZombieAudioManager.Play("Zombie/zpolluter/frenzy", ZombieAudioType.APPEAR, Owner, pitch: 1);
        ZombieAudioManager.Play("Zombie/zpolluter/frenzy", ZombieAudioType.ATTACK, Owner, delay: 1, pitch: 0.8f);
    }

    void BurstSac()
    {
        // Picks the body parts whose names end in "Special", with case respected, and places a
        // splat and splashes at each. The sound below plays once, however many parts there are.
        foreach (var sac in BurstBody(part => part.EndsWith("Special", StringComparison.Ordinal)))
        {
            PrefabResources.Spawn("Effect/Blood/PusSplatLarge", sac);
            ShowSplashes(sac);
        }
        AudioManager.INSTANCE.PlayAt("Effect/boomhead", Owner.Position);
    }

    void ProcessFrenzyWalk()
    {
        if (!agent.On) return;
        Advance();
        // In this phase slowdownDistance serves as the range at which the run ends and the strikes
        // begin, checked about every 0.3 seconds.
        if (!IsCheckDue(FrenzyCheckInterval) || DistanceToGoal >= slowdownDistance) return;
        state = STATE_FRENZY_ATTACK;
        agent.Stopped = true;
        Speak("born", ZombieAudioType.APPROACH);
    }

    void ProcessFrenzyAttack()
    {
        if (GoalHasMoved)
        {
            anim.SetBool("Attack", false);
            state = STATE_FRENZY_WALK;
        }
        currentSpeed = Math.Max(0, currentSpeed - FrenzyBraking * acc * Time.Delta);
        timer += Time.Delta;
        if (timer < attackInterval) return;
        timer = 0;
        anim.SetBool("Attack", true);
    }
}
