/*
 * Sets up a slow, heavy walker and adds one lasting change, the limp. SetProp notes half the
 * starting health, React compares hp with it after each wound that is felt, and Stagger makes the
 * change once. Walking and attacking come from the base classes, while the clips call the Animator
 * methods for steps, blows and the fall.
 */
namespace Linxi.Game;

/// <summary>A slow, armoured enemy. Once shots have taken half its health it staggers, and limps from then on.</summary>
public sealed class ZombieIronMan : ZombieSpecial
{
    const float HitSlowdown = 1.01f;
    static readonly Gait Plodding = Striding(1, maxGroanInterval: 4);

    float injuredHp;

    public override string StateMachine => "sp.ironman";
    public override string VoiceFolder => "zironman";

    protected override string Medal => "ironman";
    protected override Gait Gait => Plodding;
    protected override float FlinchPause => 3;

    public void AnimatorStep()
    {
        ShakeView(0.05f);
        AudioManager.INSTANCE.PlayAt("Zombie/zironman/step", Owner.Position);
    }

    public void AnimatorAttack()
    {
        lastAttackTime = Time.Now;
        Speak("attack", ZombieAudioType.ATTACK);
        if (HurtVictim(attackDmg)) ShowAttackBlood(0, false, 0);
    }

    public void AnimatorAttackEnd() => ShakeView(0.1f);

    public void AnimatorDieGround()
    {
        ShakeView(0.2f, cycles: 5);
        AudioManager.INSTANCE.PlayAt("Zombie/zironman/die_ground", Owner.Position);
    }

    protected override void React(Wound wound)
    {
        if (!Feels()) return;
        LoseSpeed(HitSlowdown, above: desireSpeed / 3);
        // Besides the health, the wound must be on a part with X near 0, so the stagger may wait
        // for a later hit. With 1000 hp it needs 500 or less. The Injured parameter doubles as the
        // flag that it has happened: Stagger raises it to at least 0.8, which fails this test from
        // then on.
        if (Math.Abs(wound.Part.X) < 0.2f && hp <= injuredHp && anim.GetFloat("Injured") < 0.5f) Stagger();
        SetMultiImage(HitFlashSeconds);
        StgZombieBornDealer.WakeUpAllZombies();
    }

    protected override void SetProp()
    {
        base.SetProp();
        // Undoes the random clip speed that base.SetProp has just set, so it must come after that
        // call.
        anim.Speed = 1;
        desireSpeed = 1;
        acc = Rng.Gameplay.Range(1f, 1.5f);
        attackDistance = 5;
        slowdownDistance = 5.5f;
        injuredHp = hp / 2;
    }

    /// <summary>
    /// Only cries and leaves currentSpeed alone, without calling the base method.
    /// </summary>
    protected override void SlowDown() => PlayApproachCry();

    protected override void BeginAttack() => anim.CrossFade("ATTACK", 0.1f);

    /// <summary>Shows the marks of both fists.</summary>
    protected override void ShowAttackBlood(int dir, bool isMirror, float angle)
    {
        foreach (var hand in new[] { HumanoidBone.LeftHand, HumanoidBone.RightHand })
            if (anim.Bone(hand) is { } fist) ShowMarks("Effect/ZombieAttack", fist.Position, 0, Rng.Cosmetic.Range(-5f, 5f));
    }

    void Stagger()
    {
        // Moved measures FlinchPause from this time, which makes the enemy stand still for 3
        // seconds. React never calls TryFlinch, so the pause has to be started here.
        lastAttackedTime = Time.Now;
        anim.SetFloat("Injured", Rng.Gameplay.Range(0.8f, 1f));
        anim.CrossFade("ATTACKED", 0.15f);
        Speak("attacked", ZombieAudioType.HIT);
    }
}
