namespace Linxi.Game;

/// <summary>Keeps the rain before the player's eyes, and lets its sound slide after the game's speed.</summary>
public sealed class RainManager : Component
{
    const float SlideRate = 0.5f, LowestPitch = 0.1f;

    public SoundSource rainAudio;

    float preTimeScale = 1;

    protected override void Step()
    {
        preTimeScale = Geometry.MoveTowards(preTimeScale, Time.Speed, SlideRate * Time.RealDelta);
        rainAudio.Pitch = Math.Max(LowestPitch, preTimeScale);
    }

    protected override void LateStep()
    {
        if (GameCameraController.INSTANCE?.mainCameraTrans is not { } eye) return;
        Owner.Position = eye.Position.Flat;
        Owner.Euler = new Vector3(0, eye.Euler.Y, 0);
    }
}
