namespace Linxi.Game;

// Melee: code only starts the attack state. The hit lands on an animation event of the clip, so a flinch can cancel it.
public abstract partial class ZombieAbs
{
    const float minAttackInterval = 0.5f;
    const float CrawlAttackDelay = 0.25f;
    const float AttackPauseAfterLure = 4;

    /// <summary>The camera kick of a hit that the hero takes.</summary>
    static readonly Vector3 attackForce = new(300, 400, 300);

    /// <summary>How far from the centre claw marks may be, as a fraction of the screen.</summary>
    static readonly Vector2 ClawMarkArea = new(0.3f, 0.2f);

    /// <summary>The game time of the last attack that landed.</summary>
    public double lastAttackTime { get; private set; } = double.NegativeInfinity;

    /// <summary>The animation state in which it stands and moves.</summary>
    protected virtual string LocomotionState => "IDLE";

    public virtual void AnimationFrontAttack(float angle)
    {
        if (LandAttack(pushedRight: true, isRight: isMirror)) ShowAttackBlood(0, false, angle);
    }

    public virtual void AnimationRightAttack(float angle)
    {
        if (LandAttack(pushedRight: !isMirror, isRight: isMirror)) ShowAttackBlood(-1, isMirror, angle);
    }

    public virtual void AnimationLeftAttack(float angle)
    {
        if (LandAttack(pushedRight: isMirror, isRight: !isMirror)) ShowAttackBlood(1, isMirror, angle);
    }

    public virtual void AnimationHeadAttack(float angle) => LandAttack(pushedRight: true, isRight: isMirror);

    /// <summary>Cancels its attack; for some seconds none of its hits lands.</summary>
    public virtual void AttackToWalk()
    {
        if (isDead) return;
        anim.Speed = 1;
        lastAttackTime = Time.Now + AttackPauseAfterLure;
        anim.SetBool("Attack", false);
        anim.CrossFade(LocomotionState, 0.05f);
        state = STATE_IDLE;
    }

    /// <summary>It has come within attack distance of its goal and stopped.</summary>
    protected virtual void Arrive()
    {
        state = STATE_ATTACK;
        timer = attackInterval - startAttackInterval;
        if (startAttackInterval > 0) return;
        timer = 0;
        BeginAttack();
        anim.CrossFade("ATTACK", 0.2f);
    }

    protected void ArriveCrawling(int attackState)
    {
        // Its extra reach skips the slowdown distance, and it is below the hero's view: it has to be heard.
        PlayApproachCry();
        state = attackState;
        timer = attackInterval - CrawlAttackDelay;
    }

    protected virtual void ProcessAttack()
    {
        if (UpdateAttackTimer()) BeginAttack();
    }

    protected virtual void ProcessCrawlAttack()
    {
        if (UpdateAttackTimer()) anim.CrossFade("CRAWL_ATTACK", 0.15f);
    }

    /// <summary>Shows claw marks where the attacking hand is on screen: the left for 1, the right for −1, both for 0.</summary>
    protected virtual void ShowAttackBlood(int dir, bool isMirror, float angle)
    {
        int side = isMirror ? -dir : dir;
        if (GameCameraController.INSTANCE is not { } rig
            || anim.Bone(HumanoidBone.LeftHand) is not { } left || anim.Bone(HumanoidBone.RightHand) is not { } right)
            return;
        var viewport = rig.sceneCamera.WorldToViewport(Vector3.Lerp(right.Position, left.Position, (side + 1) / 2f));
        // This close to the camera the hand itself is mostly off-screen.
        var offCentre = Vector2.Clamp(viewport.AsVector2() - new Vector2(0.5f), -ClawMarkArea, ClawMarkArea);
        var position = new Vector3(offCentre * UICamera.Size, 0);
        ZombieAttackBlood.Show("Effect/ZombieAttack", position, side, angle);
    }

    /// <summary>Turns towards the goal, resumes the chase when it has moved away, and returns whether an attack is due.</summary>
    bool UpdateAttackTimer()
    {
        timer += Time.Delta;
        if (GoalHasMoved)
        {
            anim.SetBool("Attack", false);
            state = STATE_IDLE;
        }
        TurnTowards(Goal - Owner.Position, rate: 1);
        if (timer < attackInterval) return false;
        timer = 0;
        return true;
    }

    void BeginAttack()
    {
        anim.SetFloat("AttackBlend", Rng.Gameplay.Range(0.05f, 0.95f));
        anim.SetBool("Attack", true);
    }

    /// <returns>Whether it hit the hero.</returns>
    bool LandAttack(bool pushedRight, bool isRight)
    {
        if (Time.Now - lastAttackTime < minAttackInterval) return false;
        lastAttackTime = Time.Now;
        anim.SetBool("Attack", false);
        Speak("attack", ZombieAudioType.ATTACK);
        if (Victim != Hero)
        {
            ZombieTarget.Get(Owner)?.Hit(attackDmg);
            return false;
        }
        GameCameraController.INSTANCE?.ApplyForce(attackForce with { Y = pushedRight ? attackForce.Y : -attackForce.Y });
        HeroController.INSTANCE?.Hit(attackDmg, isRight);
        return true;
    }
}
