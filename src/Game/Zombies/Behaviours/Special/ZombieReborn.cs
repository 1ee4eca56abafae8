/*
 * Runs an ordinary walker that can change once into a second form, marked by isReborn. React lets
 * the base class handle wounds until one meets the conditions for BeginRebirth, and passes later
 * ones to HitReborn. ProcessReborn waits out the rise and then chooses between ProcessRebornRun
 * and ProcessRebornAttack, which hand over to each other as the goal comes into reach or moves
 * away. The tongue is an object of its own with its own clips, so body and tongue are animated
 * side by side. The meaning of timer depends on the state: time since the rise began, or time
 * since the last lash.
 */
using System.Collections;

namespace Linxi.Game;

/// <summary>
/// A walker that doesn't stay down. Shot to a quarter of its health from afar, its head bursts and it stands up again with a
/// tongue in its chest, which reaches farther than any hand.
/// </summary>
public sealed class ZombieReborn : ZombieAbs
{
    public const int STATE_REBORN = 10, STATE_REBORN_RUN = 11, STATE_REBORN_ATTACK = 12;

    const float RebornFraction = 0.25f, RebornAllowDistance = 10;
    const float RebornTime = 9, RebornRoarTime = 7.5f;
    const float RebornAttackDistance = 6, RebornSlowDownDistance = 9, RebornSpeed = 2, FirstLashDelay = 0.5f;
    const float TongueAttackPercent = 0.7f, TongueDmgMul = 1.5f, TongueFadeTime = 1.5f;
    const float IgnoredHits = 0.75f;
    static readonly Gait Lashing = Gait.Walking with { SeeksTargets = false };

    float rebornHp;
    SceneObject? tongueNode, tongue;
    ClipPlayer? tongueAnim;
    bool isRebornRoared, isTongueAttacking;

    public bool isReborn { get; private set; }

    public override string StateMachine => "CommonReborn1";
    public override bool CanBeLured => state != STATE_REBORN;
    public override IEnumerable<string> Templates => ["Zombie/tongue", "Effect/ZombieTongueBite" + Profile.RiverCrabString];

    protected override string? ApproachCry => isReborn ? null : base.ApproachCry;
    protected override float SecondsBeforeFade => bodyFadeTime;
    protected override Gait Gait => isReborn ? Lashing : base.Gait;
    protected override int ChaseState => isReborn ? STATE_REBORN_RUN : base.ChaseState;
    protected override string LocomotionState => isReborn ? "REBORN_RUN" : base.LocomotionState;

    protected override void React(Wound wound)
    {
        if (isReborn)
        {
            HitReborn(wound);
            return;
        }
        base.React(wound);
        bool isStruckDown = hp > 0 && hp <= rebornHp && !isDead && !MissionHasEnded;
        // Out of 200 hp the limit is 50: a wound that leaves 45 starts the rebirth at a distance
        // of 12 but not at 8. A later wound can still start it if the distance has grown by then.
        if (isStruckDown && tongueNode != null && DistanceToGoal > RebornAllowDistance) BeginRebirth(tongueNode);
    }

    protected override void SetProp()
    {
        SetStateMachine();
        desireSpeed = Rng.Gameplay.Range(1f, 1.5f);
        acc = Rng.Gameplay.Range(1f, 2f);
        rebornHp = RebornFraction * hp;
        // Looks only at the direct children of the chest. Without such a node tongueNode stays
        // null, and this walker is never reborn.
        tongueNode = anim.Bone(HumanoidBone.Chest)?.Children
            .FirstOrDefault(child => child.Name.StartsWith("tongue", StringComparison.OrdinalIgnoreCase));
    }

    protected override void ProcessState()
    {
        switch (state)
        {
            case STATE_REBORN: ProcessReborn(); break;
            case STATE_REBORN_RUN: ProcessRebornRun(); break;
            case STATE_REBORN_ATTACK: ProcessRebornAttack(); break;
            default: base.ProcessState(); break;
        }
    }

    protected override IEnumerator BodyFade()
    {
        yield return Wait.Seconds(TongueFadeTime);
        if (tongue != null) new ZombieBody(tongue, typeName).Dissolve(Profile.RiverCrabDissolveTime);
        // Takes the time already waited off dieTime before the base fade starts, so 5 seconds
        // become 3.5. The tongue is dissolved separately, ahead of the base fade.
        dieTime -= TongueFadeTime;
        yield return base.BodyFade();
    }

    void HitReborn(Wound wound)
    {
        if (!Feels()) return;
        SetHitParameters(wound.Part, wound.Force);
        SetMultiImage(HeadshotKillFlashSeconds);
        // About a quarter of the hits play the clip. None do during the rise, where it would cut
        // off the REBORN clip while ProcessReborn goes on counting.
        if (Rng.Gameplay.Value > IgnoredHits && state != STATE_REBORN) anim.CrossFade("ATTACKED", 0.05f);
    }

    void BeginRebirth(SceneObject root)
    {
        BoomHead(forceY: 100);
        isReborn = true;
        state = STATE_REBORN;
        timer = 0;
        currentSpeed = 0;
        agent.Stopped = true;
        anim.SetBool("Attack", false);
        anim.SetBool("Reborn", true);
        anim.CrossFade("REBORN", 0.2f);
        GrowTongue(root);
        AudioManager.INSTANCE.PlayAt("Zombie/reborn_reborn", Owner.Position);
        // Leaves early only to skip the blood, so any step that each rebirth needs must stand
        // above this line.
        if (Profile.isNoBlood || anim.Bone(HumanoidBone.Neck) is not { } neck) return;
        PrefabResources.Spawn("Effect/Blood/BloodSplatReborn" + Profile.RiverCrabString, neck.Position);
    }

    void GrowTongue(SceneObject root)
    {
        tongue = PrefabResources.Spawn("Zombie/tongue", parent: root);
        tongueAnim = tongue?.Get<ClipPlayer>();
        tongueAnim?.Play("REBORN");
        tongueAnim?.Queue("RUN");
    }

    void ProcessReborn()
    {
        timer += Time.Delta;
        // The flag keeps the roar to one, since the timer stays past 7.5 on every frame until the
        // rise ends at 9.
        if (!isRebornRoared && timer >= RebornRoarTime)
        {
            isRebornRoared = true;
            AudioManager.INSTANCE.PlayAt("Zombie/reborn_roar", Owner.Position);
        }
        if (timer < RebornTime) return;
        desireSpeed = RebornSpeed;
        // The timer isn't reset here, so a goal already within reach is lashed on the next frame,
        // provided attackInterval is no longer than the rise.
        if (DistanceToGoal <= RebornAttackDistance) StandAndLash();
        else state = STATE_REBORN_RUN;
    }

    void ProcessRebornRun()
    {
        if (!agent.On) return;
        FollowGoal();
        float distance = DistanceToGoal;
        if (distance <= RebornAttackDistance)
        {
            // Leaves half a second until the first lash: with an attackInterval of 2 the timer
            // starts at 1.5.
            timer = attackInterval - FirstLashDelay;
            StandAndLash();
        }
        else if (distance <= RebornSlowDownDistance) SlowDown();
        else Accelerate();
        LimitSpeedByAvoidance();
    }

    /// <summary>
    /// Leaves timer alone, as the caller decides through it how soon the first lash comes.
    /// </summary>
    void StandAndLash()
    {
        state = STATE_REBORN_ATTACK;
        agent.Stopped = true;
        currentSpeed = 0;
        tongueAnim?.CrossFade("IDLE", 1);
    }

    void ProcessRebornAttack()
    {
        if (GoalHasMoved)
        {
            state = STATE_REBORN_RUN;
            // Calls off a lash that hasn't landed yet, so a goal that moves away in time isn't
            // hurt.
            isTongueAttacking = false;
            tongueAnim?.CrossFade("RUN");
            return;
        }
        timer += Time.Delta;
        if (timer >= attackInterval) BeginLash();
        float length = tongueAnim?["ATTACK"].Length ?? 0;
        // A clip of 1 second lands its blow 0.7 seconds after BeginLash. The attackInterval must
        // be longer than that, or BeginLash would reset the timer before the blow is due. Without
        // a tongue clip player the length is 0, and the blow lands on the frame on which it
        // begins.
        if (isTongueAttacking && timer >= length * TongueAttackPercent) LandLash();
    }

    void BeginLash()
    {
        timer = 0;
        isTongueAttacking = true;
        tongueAnim?.CrossFade("ATTACK", 0.2f);
        tongueAnim?.Queue("IDLE");
        anim.CrossFade("REBORN_ATTACK", 0.15f);
    }

    void LandLash()
    {
        // Cleared first, so that each lash lands once although the timer stays past the mark.
        isTongueAttacking = false;
        lastAttackTime = Time.Now;
        Speak("attack", ZombieAudioType.ATTACK);
        if (HurtVictim(TongueDmgMul * attackDmg, isRight: isMirror) && tongue?.Find("Bone055") is { } tip)
            ShowMarks("Effect/ZombieTongueBite", tip.Position, 1, 0);
    }
}
