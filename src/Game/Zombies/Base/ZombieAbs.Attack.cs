namespace Linxi.Game;

// Melee: code only starts the attack state. The hit lands on an animation event of the clip, so a flinch can cancel it.
public abstract partial class ZombieAbs
{
    protected const float minAttackInterval = 0.5f;
    const float CrawlAttackDelay = 0.25f;
    const float AttackPauseAfterLure = 4;
    const float ThrowSpeed = 20;

    /// <summary>The height of a standing person's face, at which attackers look and throw.</summary>
    internal const float FaceHeight = 3.3f;

    /// <summary>The camera kick of a hit that the hero takes.</summary>
    static readonly Vector3 attackForce = new(300, 400, 300);

    /// <summary>The greatest distance of claw marks from the centre, as a fraction of the screen.</summary>
    static readonly Vector2 ClawMarkArea = new(0.3f, 0.2f);

    /// <summary>The game time of the last attack that landed.</summary>
    public double lastAttackTime { get; protected set; } = double.NegativeInfinity;

    /// <summary>The number of spits, throws and screams so far, which count as progress of a fight like blows do.</summary>
    public int specialAttacks { get; protected set; }

    /// <summary>False while the zombie leaps, roars or rises: no noise distracts it then.</summary>
    public virtual bool CanBeLured => true;

    /// <summary>The animation state in which the zombie stands and moves.</summary>
    protected virtual string LocomotionState => "IDLE";

    /// <summary>The state from which the zombie restarts its chase.</summary>
    protected virtual int ChaseState => STATE_IDLE;

    /// <summary>The victim of the zombie's blows when it doesn't chase the hero.</summary>
    protected virtual ZombieTarget? ProtectedVictim => ZombieTarget.Get(Owner);

    protected bool HasJustAttacked => Time.Now - lastAttackTime < minAttackInterval;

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

    /// <summary>Cancels the attack. For some seconds none of the zombie's hits lands.</summary>
    public virtual void AttackToWalk()
    {
        if (isDead || !CanBeLured) return;
        anim.Speed = 1;
        lastAttackTime = Time.Now + AttackPauseAfterLure;
        anim.SetBool("Attack", false);
        anim.CrossFade(LocomotionState, 0.05f);
        state = ChaseState;
    }

    /// <summary>Called when the zombie has come within attack distance of its goal and stopped.</summary>
    protected virtual void Arrive()
    {
        state = STATE_ATTACK;
        timer = attackInterval - startAttackInterval;
    }

    protected void ArriveCrawling(int attackState)
    {
        // A crawler's extra reach skips the slowdown distance, where others cry. Below the hero's view, it has to be heard.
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
        if (anim.Bone(HumanoidBone.LeftHand) is { } left && anim.Bone(HumanoidBone.RightHand) is { } right)
            ShowMarks("Effect/ZombieAttack", Vector3.Lerp(right.Position, left.Position, (side + 1) / 2f), side, angle);
    }

    /// <summary>Shows the marks of an attack on the screen, where a point of the scene appears.</summary>
    protected static void ShowMarks(string effect, Vector3 point, int side, float angle)
    {
        if (GameCameraController.INSTANCE is not { } rig) return;
        var viewport = rig.sceneCamera.WorldToViewport(point);
        // This close to the camera the hand itself is mostly off-screen.
        var offCentre = Vector2.Clamp(viewport.AsVector2() - new Vector2(0.5f), -ClawMarkArea, ClawMarkArea);
        ZombieAttackBlood.Show(effect, new Vector3(offCentre * UICamera.Size, 0), side, angle);
    }

    /// <summary>Turns towards the goal, resumes the chase when it has moved away, and returns whether an attack is due.</summary>
    protected bool UpdateAttackTimer()
    {
        timer += Time.Delta;
        if (GoalHasMoved)
        {
            anim.SetBool("Attack", false);
            state = ChaseState;
        }
        TurnTowards(Goal - Owner.Position, rate: 1);
        if (timer < attackInterval) return false;
        timer = 0;
        return true;
    }

    protected virtual void BeginAttack()
    {
        anim.SetFloat("AttackBlend", Rng.Gameplay.Range(0.05f, 0.95f));
        anim.SetBool("Attack", true);
    }

    /// <summary>Throws the object in the zombie's hand at the goal's face.</summary>
    /// <param name="arc">A negative number lifts the middle of the flight by a quarter of it.</param>
    protected void ThrowAtVictim(SceneObject? held, float arc)
    {
        if (held.Alive() is not { } hand || hand.Get<GameItemZombieThrow>() is not { } thrown) return;
        Vector3 start = hand.Position, face = Victim.Position + Vector3.UnitY * FaceHeight;
        thrown.Throw(Victim, start, face - (face - start).Normalized, arc, ThrowSpeed);
        specialAttacks++;
    }

    /// <summary>Lands a blow, for the animation event of an attack clip.</summary>
    /// <returns>Whether it hit the hero.</returns>
    protected bool LandAttack(bool pushedRight = true, bool isRight = false, float factor = 1)
    {
        if (HasJustAttacked) return false;
        lastAttackTime = Time.Now;
        anim.SetBool("Attack", false);
        Speak("attack", ZombieAudioType.ATTACK);
        return HurtVictim(attackDmg * factor, pushedRight, isRight);
    }

    /// <returns>Whether the victim was the hero.</returns>
    protected bool HurtVictim(float damage, bool pushedRight = true, bool isRight = false)
    {
        if (Victim != Hero)
        {
            ProtectedVictim?.Hit(damage);
            return false;
        }
        GameCameraController.INSTANCE?.ApplyForce(attackForce with { Y = pushedRight ? attackForce.Y : -attackForce.Y });
        HeroController.INSTANCE?.Hit(damage, isRight);
        return true;
    }
}
