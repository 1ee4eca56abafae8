namespace Linxi.Game;

// A hit only lowers the health and the next step kills, so that a blast can damage zombies while it iterates over them.
public abstract partial class ZombieAbs
{
    const float MinAttackedInterval = 1.5f;
    protected const float attackedSeedMax = 0.8f;
    const float HitSlowdown = 1.1f, MinSpeedAfterHit = 0.15f;
    const float HeadBurstForce = 2;
    const float HeadshotStagger = 0.5f;
    protected const float HitFlashSeconds = 0.1f, HeadshotKillFlashSeconds = 0.5f;

    /// <summary>The values of "DieBlendY" for which there are death clips.</summary>
    static readonly float[] attackedApprox = [-1, -0.2f, 0.2f, 1];

    /// <summary>The game time of the zombie's last flinch.</summary>
    protected double lastAttackedTime { get; set; } = double.NegativeInfinity;

    public bool isHeadExist { get; protected set; } = true;

    /// <summary>The chance that the zombie ignores the next hit instead of flinching. Every ignored hit lowers it.</summary>
    public float attackedSeed { get; protected set; } = 0.6f;

    /// <summary>Whether hits currently do no damage.</summary>
    public virtual bool DeflectsHits => false;

    protected virtual bool CanFlinch => true;

    /// <summary>The amount by which an ignored hit lowers <see cref="attackedSeed"/>.</summary>
    protected virtual float IgnoredHitStagger => 0.2f;

    /// <summary>
    /// The health that a hit would take now. This alone decides whether the hit kills, also for those who ask before it lands.
    /// </summary>
    public virtual float LossFrom(float dmg) => noHurt ? 0 : dmg;

    /// <inheritdoc cref="Wound"/>
    public void Hit(float dmg, Vector2 attackedBlend, Vector2 attackedForce, float basePower)
    {
        float loss = LossFrom(dmg);
        bool isDeadly = hp > 0 && loss >= hp;
        hp -= loss;
        React(new(loss, isDeadly, attackedBlend, attackedForce, basePower));
    }

    /// <summary>Handles everything about a hit besides the lost health.</summary>
    protected virtual void React(Wound wound)
    {
        if (!Feels()) return;
        SetHitParameters(wound.Part, wound.Force);
        LoseSpeed(HitSlowdown, above: desireSpeed / 2);

        bool isHeadshot = wound.Part.Y >= 0.8f && Math.Abs(wound.Part.X) < 0.2f;
        if (isHeadshot) attackedSeed -= HeadshotStagger;
        if (isHeadshot && hp <= 0) BoomHead(wound.Power);
        SetMultiImage(isHeadshot && hp <= 0 ? HeadshotKillFlashSeconds : HitFlashSeconds);
        TryFlinch();
        StgZombieBornDealer.WakeUpAllZombies();
    }

    /// <summary>Brightens the body for a moment, as feedback for a hit.</summary>
    protected virtual void SetMultiImage(float imgTime) => body.Flash(imgTime);

    protected virtual void BoomHead(float forceY)
    {
        if (!isHeadExist || Profile.isRiverCrab || Rng.Gameplay.Range(0f, 5f) + forceY < HeadBurstForce || !body.CanLoseHead)
            return;
        isHeadExist = false;
        HideHeadAddition();
        if (zombieHeadCollider is { } head) ShowHeadBlood(head.Bounds.Center);
        body.LoseHead();
        AudioManager.INSTANCE.PlayMerged("Effect/boomhead");
    }

    /// <summary>Hair, helmets and other renderers attached to the head bone.</summary>
    protected virtual void HideHeadAddition()
    {
        foreach (var renderer in anim.Bone(HumanoidBone.Head)?.GetAllBelow<Renderer>() ?? [])
            renderer.Owner.Active = false;
    }

    /// <summary>Removes the part of the body that its mask hides, and the colliders whose tags match.</summary>
    /// <returns>The centres of the removed colliders.</returns>
    protected List<Vector3> BurstBody(Predicate<string> isGone)
    {
        isHeadExist = false;
        return body.Burst(isGone);
    }

    /// <summary>Splashes blood on the screen, if the wound is near enough.</summary>
    /// <param name="distance">Replaces the real distance to the wound.</param>
    protected static void ShowSplashes(Vector3 wound, float? distance = null)
    {
        if (GameCameraController.INSTANCE?.mainCameraTrans is not { } eye) return;
        float seen = distance ?? Vector3.Distance(wound, eye.Position);
        ZombieAttackedBlood.Show("Effect/ZombieAttacked", seen);
        ZombieAttackedBlood.Show("Effect/ZombieAttacked2", seen);
    }

    /// <returns>False if a flash is the only reaction, as the zombie is dead or the mission has ended.</returns>
    protected bool Feels()
    {
        if (!isDead && !MissionHasEnded) return true;
        SetMultiImage(HitFlashSeconds);
        return false;
    }

    protected void LoseSpeed(float divisor, float above)
    {
        if (currentSpeed > above) currentSpeed = Math.Max(MinSpeedAfterHit, currentSpeed / divisor);
    }

    protected void SetHitParameters(Vector2 part, Vector2 force)
    {
        float side = isMirror ? -1 : 1;
        anim.SetFloat("AttackedBlendX", part.X * side);
        anim.SetFloat("AttackedBlendY", part.Y);
        anim.SetFloat("DieBlendX", force.X * side);
        anim.SetFloat("DieBlendY", CommonTools.Approximate(force.Y + Rng.Gameplay.Range(-0.35f, 0.35f), attackedApprox));
    }

    protected void TryFlinch()
    {
        if (!CanFlinch || Rng.Gameplay.Value <= attackedSeed || Time.Now - lastAttackedTime <= MinAttackedInterval)
        {
            attackedSeed -= IgnoredHitStagger;
            return;
        }
        lastAttackedTime = Time.Now;
        attackedSeed = attackedSeedMax;
        Flinch();
        // The cry of death must not find another one that has just begun.
        if (hp > 0) Speak("attacked", ZombieAudioType.HIT);
    }

    protected virtual void Flinch() => anim.CrossFade("ATTACKED", 0.05f);

    void ShowHeadBlood(Vector3 head)
    {
        float distance = Vector3.Distance(Hero.Position, Owner.Position);
        ZombieAttackedBlood.Show("Effect/ZombieAttacked2", distance);
        if (Profile.isNoBlood) return;
        if (Time.Speed >= 0.8f && distance >= Rng.Cosmetic.Range(7f, 10f))
            PrefabResources.Spawn("Effect/Blood/BloodSplatLarge" + Profile.RiverCrabString, head);
        else
            BloodSequence.Show("Effect/Blood/BloodUIBoomHead", head);
    }
}
