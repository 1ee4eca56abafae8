namespace Linxi.Game;

// Code only asks the machine for a blow. It lands when the clip calls one of the four events, so a flinch can spoil it.
public abstract partial class ZombieAbs
{
    const float minAttackInterval = 0.5f;
    const float FirstCrawlAttackDelay = 0.25f;
    const float TruceAfterLure = 4;

    /// <summary>The push that a blow gives to the hero's view.</summary>
    static readonly Vector3 attackForce = new(300, 400, 300);

    /// <summary>How far from the middle claw marks may be, in shares of the screen.</summary>
    static readonly Vector2 ClawField = new(0.3f, 0.2f);

    /// <summary>The game time of the last blow that landed.</summary>
    public double lastAttackTime { get; private set; } = double.NegativeInfinity;

    /// <summary>The state of its machine in which it stands and moves.</summary>
    protected virtual string RestingState => "IDLE";

    public virtual void AnimationFrontAttack(float angle)
    {
        if (LandBlow(pushedRight: true, isRight: isMirror)) ShowAttackBlood(0, false, angle);
    }

    public virtual void AnimationRightAttack(float angle)
    {
        if (LandBlow(pushedRight: !isMirror, isRight: isMirror)) ShowAttackBlood(-1, isMirror, angle);
    }

    public virtual void AnimationLeftAttack(float angle)
    {
        if (LandBlow(pushedRight: isMirror, isRight: !isMirror)) ShowAttackBlood(1, isMirror, angle);
    }

    public virtual void AnimationHeadAttack(float angle) => LandBlow(pushedRight: true, isRight: isMirror);

    /// <summary>Breaks off its attack; for some seconds no blow of it lands.</summary>
    public virtual void AttackToWalk()
    {
        if (isDead) return;
        anim.Speed = 1;
        lastAttackTime = Time.Now + TruceAfterLure;
        anim.SetBool("Attack", false);
        anim.CrossFade(RestingState, 0.05f);
        state = STATE_IDLE;
    }

    /// <summary>It has come within reach of its goal and stands.</summary>
    protected virtual void Arrive()
    {
        state = STATE_ATTACK;
        timer = attackInterval - startAttackInterval;
        if (startAttackInterval > 0) return;
        timer = 0;
        BeginBlow();
        anim.CrossFade("ATTACK", 0.2f);
    }

    protected void ArriveCrawling(int attackState)
    {
        // It arrives before it would begin to close in, and below the hero's view: it has to be heard.
        Threaten();
        state = attackState;
        timer = attackInterval - FirstCrawlAttackDelay;
    }

    protected virtual void ProcessAttack()
    {
        if (AwaitBlow()) BeginBlow();
    }

    protected virtual void ProcessCrawlAttack()
    {
        if (AwaitBlow()) anim.CrossFade("CRAWL_ATTACK", 0.15f);
    }

    /// <summary>Claw marks on the screen where the striking hand is: the left for 1, the right for −1, both for 0.</summary>
    protected virtual void ShowAttackBlood(int dir, bool isMirror, float angle)
    {
        int side = isMirror ? -dir : dir;
        if (GameCameraController.INSTANCE is not { } rig
            || anim.Bone(BoneRole.LeftHand) is not { } left || anim.Bone(BoneRole.RightHand) is not { } right)
            return;
        var viewport = rig.sceneCamera.WorldToViewport(Vector3.Lerp(right.Position, left.Position, (side + 1) / 2f));
        // So close to the eye the hand itself is mostly out of the picture.
        var offCentre = Vector2.Clamp(viewport.AsVector2() - new Vector2(0.5f), -ClawField, ClawField);
        var place = new Vector3(offCentre * InterfaceCamera.Size, 0);
        ZombieAttackBlood.Show("Effect/ZombieAttack", place, side, angle);
    }

    /// <summary>Faces the goal, gives up when that has moved away, and tells when the next blow is due.</summary>
    bool AwaitBlow()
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

    void BeginBlow()
    {
        anim.SetFloat("AttackBlend", Rng.Play.Range(0.05f, 0.95f));
        anim.SetBool("Attack", true);
    }

    /// <returns>Whether it was the hero who got it.</returns>
    bool LandBlow(bool pushedRight, bool isRight)
    {
        if (Time.Now - lastAttackTime < minAttackInterval) return false;
        lastAttackTime = Time.Now;
        anim.SetBool("Attack", false);
        Speak("attack", ZombieAudioType.ATTACK);
        if (target != null && target != Hero)
        {
            ZombieTarget.Get(Owner)?.Hit(attackDmg);
            return false;
        }
        GameCameraController.INSTANCE?.ApplyForce(attackForce with { Y = pushedRight ? attackForce.Y : -attackForce.Y });
        HeroController.INSTANCE?.Hit(attackDmg, isRight);
        return true;
    }
}
