namespace Linxi.Game;

/// <summary>What the hero hears of himself: his steps, his heart when he is badly hurt, and the blows he takes.</summary>
sealed class HeroSounds : Component
{
    const float SilentBelowSpeed = 0.1f, FullPace = 12;

    HeroController hero;
    SoundSource? footstep, heartbeat;

    public static void PlayHurt()
    {
        float pitch = Rng.Looks.Range(0.9f, 1.1f);
        AudioManager.INSTANCE.Play("Hero/attacked", pitch: pitch);
        AudioManager.INSTANCE.Play("Hero/hurt1", pitch: pitch);
    }

    protected override void Created() => hero = Owner.Require<HeroController>();

    protected override void Step()
    {
        bool audible = Time.Speed >= SilentBelowSpeed && !hero.isLoaded;
        float pace = hero.agent.On ? hero.agent.Velocity.Length() : 0;
        Loop(ref footstep, "Hero/footstep", audible && pace > 1, volume: 1, pitch: Math.Clamp(pace / FullPace, 0.3f, 1));

        float danger = (HeroController.lowHp - hero.hp) / HeroController.lowHp;
        bool isBadlyHurt = hero.hp > 0 && danger >= 0;
        Loop(ref heartbeat, "Hero/heartbeat_lowhp", audible && isBadlyHurt, volume: 0.5f, pitch: 0.4f + 0.6f * danger);
    }

    protected override void Disabled()
    {
        footstep.Alive()?.Owner.Destroy();
        heartbeat.Alive()?.Owner.Destroy();
        footstep = heartbeat = null;
    }

    static void Loop(ref SoundSource? source, string clip, bool plays, float volume, float pitch)
    {
        if (!plays)
        {
            source.Alive()?.Stop();
            return;
        }
        source = source.Alive() ?? AudioManager.INSTANCE.Play(clip, Vector3.Zero, volume, loop: true);
        if (source == null) return;
        source.Pitch = pitch;
        if (!source.IsPlaying) source.Play();
    }
}
