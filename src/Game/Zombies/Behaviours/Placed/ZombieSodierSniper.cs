namespace Linxi.Game;

/// <summary>A soldier who fires at the hero from a post. His sights glint before each shot.</summary>
public sealed class ZombieSodierSniper : ZombieAbs
{
    const float AttackDelay = 5, ShotInterval = 3, GlintSeconds = 1;

    /// <summary>The gleam of his sights, seen from afar.</summary>
    public SceneObject? glint;

    SceneObject? muzzle;

    public override bool CanBeLured => false;
    public override string? StateMachine => null;

    /// <summary>Called by the animation event at which the shot leaves the barrel.</summary>
    public override void AnimationHeadAttack(float angle)
    {
        base.AnimationHeadAttack(angle);
        glint?.Active = false;
        PrefabResources.Spawn("Effect/SniperShot", muzzle?.Position, muzzle?.Rotation);
        AudioManager.INSTANCE.PlayAt("Zombie/sniper_shot", Owner.Position);
    }

    protected override void SetProp()
    {
        SetStateMachine(mirrored: false);
        attackInterval = ShotInterval;
        muzzle = Owner.Find("Muzzle");
        // Only a path with start points has posts; that of the birds has none. Without a post he stays where he was placed.
        if (Scene.All<ZombiePath>().Find(static path => path.startPoints.Length > 0)?.GetPreSetStartPosition() is { } post)
            Owner.Position = post.position;
    }

    protected override void ProcessIdle()
    {
        Aim(AttackDelay);
        if (timer < AttackDelay) return;
        state = STATE_ATTACK;
        timer = attackInterval;
    }

    protected override void ProcessAttack()
    {
        Aim(attackInterval);
        if (timer <= attackInterval) return;
        timer = 0;
        anim.CrossFade("ATTACK", 0.05f);
    }

    protected override void PlayDieAnim()
    {
        glint?.Active = false;
        base.PlayDieAnim();
    }

    /// <summary>Turns the upper body towards the hero, on top of the animation.</summary>
    protected override void Moved()
    {
        if (state != STATE_ATTACK || isDead || anim.Bone(HumanoidBone.Spine) is not { } spine) return;
        var line = Hero.Position - Owner.Position;
        if (line.Flat != Vector3.Zero)
            spine.Rotation = Quaternion.LookRotation(line) * Quaternion.Conjugate(Owner.Rotation) * spine.Rotation;
    }

    void Aim(float shotAt)
    {
        TurnTowards(Hero.Position - Owner.Position, rate: 1);
        timer += Time.Delta;
        glint?.Active = timer > shotAt - GlintSeconds;
    }
}
