using System.Collections;

namespace Linxi.Game;

// It dies by where and how hard it was last hit, lies for a while, and dissolves.
public abstract partial class ZombieAbs
{
    const float bodyFadeTime = 3;
    const int deadBodyAgentPriority = 30;
    const float StaggersOnFrom = 1.5f;

    /// <summary>The death of kinds that have only one on their feet, with the head or without it.</summary>
    protected string PlainDeath => isHeadExist ? "DIE_BODY" : "DIE_NOHEAD";

    public virtual void BodyFadeEnd() => Owner.Destroy();

    protected virtual void PlayDieAnim() => PlayDeath(isHeadExist ? DeathByWound() : HeadlessDeath());

    protected void PlayDeath(string animation)
    {
        anim.CrossFade(animation, 0.15f);
        anim.Speed = Rng.Play.Range(0.8f, 1f);
        Speak("die", ZombieAudioType.HIT);
    }

    /// <summary>The body lies for a while, stopping shots all the same, and then dissolves.</summary>
    protected virtual IEnumerator BodyFade()
    {
        yield return Wait.Seconds(dieTime);
        agent.On = false;
        if (!Profile.isNoBlood) yield return Wait.Seconds(bodyFadeTime);
        body.Dissolve(Profile.RiverCrabDissolveTime);
        yield return Wait.Seconds(Profile.RiverCrabDissolveTime);
        BodyFadeEnd();
    }

    void Die()
    {
        isDead = true;
        (agent.Priority, agent.Stopped) = (deadBodyAgentPriority, true);
        // The choice of the death still needs the speed at which it came.
        PlayDieAnim();
        currentSpeed = 0;
        if (anim.Bone(BoneRole.Head) is { } head) Owner.Add(new FallingBody(agent, head));
        Run(BodyFade());
        zombieDieDelegate?.Invoke(this);
    }

    string DeathByWound()
    {
        float across = anim.GetFloat("AttackedBlendX");
        string leg = across > 0.5f ? "DIE_RIGHTLEG" : "DIE_LEFTLEG";
        return anim.GetFloat("AttackedBlendY") switch
        {
            > 0.5f => across > 0.5f ? "DIE_RIGHTARM" : across < -0.5f ? "DIE_LEFTARM" : "DIE_HEAD",
            < -0.5f => leg,
            _ => Rng.Play.Value > 0.35f ? "DIE_BODY" : leg,
        };
    }

    string HeadlessDeath() => currentSpeed + Rng.Play.Range(-0.3f, 0.3f) >= StaggersOnFrom ? "DIE_NOHEAD_MOVE" : "DIE_NOHEAD";
}
