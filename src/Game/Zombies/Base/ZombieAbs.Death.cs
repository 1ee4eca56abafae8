using System.Collections;

namespace Linxi.Game;

// The last hit chooses the death animation; the corpse lies for a while and then dissolves.
public abstract partial class ZombieAbs
{
    protected const float bodyFadeTime = 3;
    const float BurnSeconds = 2;
    const int DeadBodyAgentPriority = 30;
    const float MinHeadlessWalkSpeed = 1.5f;
    const float LegDeathChance = 0.35f;

    /// <summary>The death animation for behaviours with a single standing death, with the head or without it.</summary>
    protected string DefaultDeathState => isHeadExist ? "DIE_BODY" : "DIE_NOHEAD";

    /// <summary>How long the body lies there before it dissolves.</summary>
    protected virtual float SecondsBeforeFade => Profile.isNoBlood ? 0 : bodyFadeTime;

    public virtual void BodyFadeEnd() => Owner.Destroy();

    /// <summary>Kills the zombie in flames: the body burns away while it falls.</summary>
    public virtual void BurnToDie()
    {
        if (isDead) return;
        hp = 0;
        PlayDieAnim();
        LeaveFight(Vanish(BurnSeconds, isBurning: true));
    }

    protected virtual void PlayDieAnim() => PlayDeath(isHeadExist ? DeathStateForHit() : HeadlessDeathState());

    protected void PlayDeath(string deathState)
    {
        anim.CrossFade(deathState, 0.15f);
        anim.Speed = Rng.Gameplay.Range(0.8f, 1f);
        ZombieAudioManager.Silence(Owner);
        Speak("die", ZombieAudioType.HIT);
    }

    /// <summary>Dissolves the corpse after a while; until then its colliders still stop shots.</summary>
    protected virtual IEnumerator BodyFade()
    {
        yield return Wait.Seconds(dieTime);
        agent.On = false;
        yield return Wait.Seconds(SecondsBeforeFade);
        body.Dissolve(Profile.RiverCrabDissolveTime);
        yield return Wait.Seconds(Profile.RiverCrabDissolveTime);
        BodyFadeEnd();
    }

    /// <summary>Called in the first step without health.</summary>
    protected virtual void Die()
    {
        PlayDieAnim(); // The choice of the clip depends on the current speed.
        if (anim.Bone(HumanoidBone.Head) is { } head) Owner.Add(new CorpseAlignment(agent, head));
        LeaveFight();
    }

    /// <summary>Counts the zombie as dead, whatever becomes of it, and removes its body after a while.</summary>
    protected void LeaveFight() => LeaveFight(BodyFade());

    protected void LeaveFight(IEnumerator fade)
    {
        isDead = true;
        agent.Priority = DeadBodyAgentPriority;
        agent.Stopped = true;
        currentSpeed = 0;
        StartCoroutine(fade);
        zombieDieDelegate?.Invoke(this);
    }

    /// <summary>Dissolves the body at once instead of leaving a corpse.</summary>
    protected IEnumerator Vanish(float seconds, bool isBurning = false)
    {
        agent.On = false;
        body.Dissolve(seconds, isBurning);
        yield return Wait.Seconds(seconds);
        BodyFadeEnd();
    }

    /// <summary>The death animation for the body part that was hit last, according to the blend parameters.</summary>
    string DeathStateForHit()
    {
        float side = anim.GetFloat("AttackedBlendX");
        string leg = side > 0.5f ? "DIE_RIGHTLEG" : "DIE_LEFTLEG";
        return anim.GetFloat("AttackedBlendY") switch
        {
            > 0.5f => side > 0.5f ? "DIE_RIGHTARM" : side < -0.5f ? "DIE_LEFTARM" : "DIE_HEAD",
            < -0.5f => leg,
            _ => Rng.Gameplay.Value > LegDeathChance ? "DIE_BODY" : leg,
        };
    }

    string HeadlessDeathState() =>
        currentSpeed + Rng.Gameplay.Range(-0.3f, 0.3f) >= MinHeadlessWalkSpeed ? "DIE_NOHEAD_MOVE" : "DIE_NOHEAD";
}
