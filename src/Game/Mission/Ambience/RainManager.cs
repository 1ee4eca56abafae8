namespace Linxi.Game;

/// <summary>
/// Moves the rain with whatever camera shows the mission, and smoothly adapts the pitch of its sound to the time scale. A pause is
/// no slow motion.
/// </summary>
public sealed class RainManager : Component
{
    const float PitchRate = 0.5f, MinPitch = 0.1f;

    public AudioSource rainAudio;

    float preTimeScale = 1;

    protected override void Step()
    {
        if (Time.Stopped) return;
        preTimeScale = Geometry.MoveTowards(preTimeScale, Time.Speed, PitchRate * Time.RealDelta);
        rainAudio.Pitch = Math.Max(MinPitch, preTimeScale);
    }

    protected override void LateStep()
    {
        if (ScreenEffect.INSTANCE?.includeCams.FirstOrDefault().Alive()?.Owner is not { } camera) return;
        Owner.Position = camera.Position.Flat;
        Owner.Euler = new Vector3(0, camera.Euler.Y, 0);
    }
}
