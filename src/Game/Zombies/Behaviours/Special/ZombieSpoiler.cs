namespace Linxi.Game;

/// <summary>
/// An enemy that never strikes: it bursts, close to its goal or where it is shot. Only a burst at the goal hurts.
/// </summary>
public sealed class ZombieSpoiler : ZombieSpecial
{
    const float BoomDistance = 5;
    const float NearSplashDistance = 1.5f;
    static readonly Gait Waddling = Striding(1);

    bool hasBurst;

    public override string StateMachine => "sp.spoiler";
    public override string VoiceFolder => "zspoiler";

    protected override string Medal => "spoiler";
    protected override Gait Gait => Waddling;
    protected override float IgnoredHitStagger => 0.1f;

    public void BoomBodyNear()
    {
        if (BurstOnce(NearSplashDistance)) HurtVictim(attackDmg);
    }

    public void BoomBodyFar()
    {
        if (!BurstOnce(splashDistance: null)) return;
        ShowCoins();
        if (!Profile.isNoBlood && anim.Bone(HumanoidBone.Spine) is { } spine)
            PrefabResources.Spawn("Effect/Blood/BloodSplatSpoiler" + Profile.RiverCrabString, spine.Position);
        AudioManager.INSTANCE.PlayDelay("Zombie/zspoiler/blood", 0.5f, Owner.Position);
    }

    protected override void React(Wound wound)
    {
        if (Feels()) TryFlinch();
    }

    protected override void SetProp()
    {
        base.SetProp();
        dieTime = 3;
        attackDistance = BoomDistance;
        slowdownDistance = BoomDistance + 1;
    }

    protected override void Arrive()
    {
        hp = 0;
        anim.CrossFade("BOOMNEAR", 0.25f);
        LeaveFight();
    }

    protected override void PlayDieAnim()
    {
        ShowMedal();
        anim.CrossFade("BOOMFAR", 0.25f);
        ZombieAudioManager.Silence(Owner);
        ZombieAudioManager.Play("Zombie/die_mf", ZombieAudioType.HIT, Owner, pitch: 0.8f);
    }

    /// <param name="splashDistance">The distance from which the blood on the screen seems to come; null for the real one.</param>
    bool BurstOnce(float? splashDistance)
    {
        if (hasBurst) return false;
        hasBurst = true;
        AudioManager.INSTANCE.PlayAt("Zombie/zspoiler/boom", Owner.Position);
        var trunk = zombieBodyCollider?.Bounds.Center ?? Owner.Position;
        HideHeadAddition();
        BurstBody(part => !part.EndsWith("Leg", StringComparison.Ordinal));
        if (Profile.isNoBlood)
        {
            // Without blood, a cloud of dust tells that the body is gone.
            PrefabResources.Spawn("Effect/BrickDust", trunk);
            return true;
        }
        PrefabResources.Spawn("Effect/Blood/BloodSplatSuperLarge" + Profile.RiverCrabString, trunk);
        if (Victim == Hero) ShowSplashes(trunk, splashDistance);
        return true;
    }
}
