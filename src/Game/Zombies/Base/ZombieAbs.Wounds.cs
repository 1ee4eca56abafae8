namespace Linxi.Game;

// A hit never kills by itself, the zombie's next step does: so no list changes under a blast that walks it.
public abstract partial class ZombieAbs
{
    const float minAttackedInterval = 1.5f;
    const float attackedSeedMax = 0.8f;
    const float SlowestWounded = 0.15f;
    const float PowerThatBursts = 2;

    /// <summary>The pushes along the shot for which there are deaths.</summary>
    static readonly float[] attackedApprox = [-1, -0.2f, 0.2f, 1];

    double lastAttackedTime = double.NegativeInfinity;

    public bool isHeadExist { get; private set; } = true;

    /// <summary>The chance that it shrugs the next hit off. Every hit that it shrugs off lowers it.</summary>
    public float attackedSeed { get; protected set; } = 0.6f;

    protected virtual bool CanFlinch => true;

    /// <param name="attackedBlend">(0, 1) head, (0, 0) body, (∓1, 1) arms, (∓1, −1) legs, (2, 0) a special part.</param>
    /// <param name="attackedForce">The push as the zombie feels it: x to its right, y backwards.</param>
    /// <param name="basePower">The weapon's knock-back; the more, the likelier a head bursts.</param>
    public virtual void Hit(float dmg, Vector2 attackedBlend, Vector2 attackedForce, float basePower)
    {
        hp -= dmg;
        if (isDead || MissionHasEnded)
        {
            SetMultiImage(0.1f);
            return;
        }
        TellMachineOfHit(attackedBlend, attackedForce);
        if (currentSpeed > desireSpeed / 2) currentSpeed = Math.Max(SlowestWounded, currentSpeed / 1.1f);

        bool inTheHead = attackedBlend.Y >= 0.8f && Math.Abs(attackedBlend.X) < 0.2f;
        if (inTheHead) attackedSeed -= 0.5f;
        if (inTheHead && hp <= 0) BoomHead(basePower);
        SetMultiImage(inTheHead && hp <= 0 ? 0.5f : 0.1f);
        FlinchOrShrugOff();
        StgZombieBornDealer.WakeUpAllZombies();
    }

    /// <summary>The flash that answers a hit.</summary>
    protected virtual void SetMultiImage(float imgTime) => body.Flash(imgTime);

    protected virtual void BoomHead(float forceY)
    {
        if (!isHeadExist || Profile.isRiverCrab || Rng.Play.Range(0f, 5f) + forceY < PowerThatBursts || !body.CanLoseHead) return;
        isHeadExist = false;
        HideHeadAddition();
        if (zombieHeadCollider is { } head) SplatterHead(head.Bounds.Center);
        body.LoseHead();
        AudioManager.INSTANCE.Play("Effect/boomhead");
    }

    /// <summary>Hair, helmets and whatever else hangs on the head.</summary>
    protected virtual void HideHeadAddition()
    {
        foreach (var renderer in anim.Bone(BoneRole.Head)?.GetAllBelow<Renderer>() ?? [])
            renderer.Owner.Active = false;
    }

    void TellMachineOfHit(Vector2 part, Vector2 force)
    {
        float side = isMirror ? -1 : 1;
        anim.SetFloat("AttackedBlendX", part.X * side);
        anim.SetFloat("AttackedBlendY", part.Y);
        anim.SetFloat("DieBlendX", force.X * side);
        anim.SetFloat("DieBlendY", CommonTools.Approximate(force.Y + Rng.Play.Range(-0.35f, 0.35f), attackedApprox));
    }

    void FlinchOrShrugOff()
    {
        if (!CanFlinch || Rng.Play.Value <= attackedSeed || Time.Now - lastAttackedTime <= minAttackedInterval)
        {
            attackedSeed -= 0.2f;
            return;
        }
        lastAttackedTime = Time.Now;
        attackedSeed = attackedSeedMax;
        anim.CrossFade("ATTACKED", 0.05f);
        Speak("attacked", ZombieAudioType.HIT);
    }

    void SplatterHead(Vector3 head)
    {
        float distance = Vector3.Distance(Hero.Position, Owner.Position);
        ZombieAttackedBlood.Show("Effect/ZombieAttacked2", distance);
        if (Profile.isNoBlood) return;
        if (Time.Speed >= 0.8f && distance >= Rng.Looks.Range(7f, 10f))
            PrefabResources.Spawn("Effect/Blood/BloodSplatLarge" + Profile.RiverCrabString, head);
        else
            BloodSequence.Show("Effect/Blood/BloodUIBoomHead", head);
    }
}
