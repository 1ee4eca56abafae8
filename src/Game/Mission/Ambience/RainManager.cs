namespace Linxi.Game;

/// <summary>Lets the sound of the rain slide after the game's speed.</summary>
public sealed class RainManager : Component
{
    const float SlideRate = 0.5f, LowestPitch = 0.1f;

    public SoundSource rainAudio;

    float preTimeScale = 1;

    protected override void Step()
    {
        preTimeScale = Geometry.MoveTowards(preTimeScale, Time.Speed, SlideRate * Time.RealDelta);
        rainAudio.Pitch = MathF.Max(LowestPitch, preTimeScale);
    }
}
