/*
 * Sets a fixed darkness and luminance at each start and runs the tape on a twentieth of
 * timeSinceLoad, so 40 seconds become 2.
 */
namespace Linxi.Game;

/// <summary>The tape of a surveillance camera.</summary>
public sealed class VideoEffect(Material material) : RampEffect(CEffect.Video, material)
{
    const float TapeSpeed = 1 / 20f;

    public override void OnStart()
    {
        base.OnStart();
        mat.SetFloat("_Darkness", 0.5f);
        mat.SetFloat("_Luminance", 0.8f);
    }

    protected override void Animate(float timeSinceLoad) => mat.SetFloat("_PTime", timeSinceLoad * TapeSpeed);
}
