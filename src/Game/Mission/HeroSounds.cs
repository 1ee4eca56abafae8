/*
 * Keeps two looping sources in step with the hero's speed and health. Each Step decides whether a
 * loop should sound and at what pitch, and UpdateLoop creates, resumes, retunes or stops its
 * source. The hurt clips stand apart: HeroController.Hit asks for them through PlayHurt.
 */
namespace Linxi.Game;

/// <summary>The hero's footsteps, his heartbeat at low health, and his hurt sounds.</summary>
sealed class HeroSounds : Component
{
    const float MinAudibleTimeScale = 0.1f, FullPitchSpeed = 12;

    AudioSource? footstep, heartbeat;

    HeroController hero => field ??= Owner.Require<HeroController>();

    public static void PlayHurt()
    {
        float pitch = Rng.Cosmetic.Range(0.9f, 1.1f);
        AudioManager.INSTANCE.Play("Hero/attacked", pitch: pitch);
        AudioManager.INSTANCE.Play("Hero/hurt1", pitch: pitch);
    }

    protected override void Step()
    {
        bool audible = Time.Speed >= MinAudibleTimeScale && !hero.isLoaded;
        float speed = hero.agent.On ? hero.agent.Velocity.Length() : 0;
        float footstepPitch = Math.Clamp(speed / FullPitchSpeed, 0.3f, 1);
        UpdateLoop(ref footstep, "Hero/footstep", audible && speed > 1, volume: 1, footstepPitch);

        // Is 0 at lowHp and nears 1 close to death: 10 hp gives 0.75, hence a pitch of 0.85. Above
        // lowHp it is negative, which silences the beat, as does 0 hp.
        float healthLoss = (HeroController.lowHp - hero.hp) / HeroController.lowHp;
        bool isLowHealth = hero.hp > 0 && healthLoss >= 0;
        UpdateLoop(ref heartbeat, "Hero/heartbeat_lowhp", audible && isLowHealth, volume: 0.5f, pitch: 0.4f + 0.6f * healthLoss);
    }

    protected override void Disabled()
    {
        footstep.Alive()?.Owner.Destroy();
        heartbeat.Alive()?.Owner.Destroy();
        footstep = heartbeat = null;
    }

    static void UpdateLoop(ref AudioSource? source, string clip, bool plays, float volume, float pitch)
    {
        if (!plays)
        {
            source.Alive()?.Stop();
            return;
        }
        // A destroyed source counts as null here and is replaced; if Play returns none, the next
        // step tries again.
        source = source.Alive() ?? AudioManager.INSTANCE.Play(clip, Vector3.Zero, volume, loop: true);
        if (source == null) return;
        source.Pitch = pitch;
        if (!source.IsPlaying) source.Play();
    }
}
