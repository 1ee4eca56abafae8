namespace Linxi.Game;

/// <summary>A sparking light with a lens flare.</summary>
public sealed class GameParticleEmitByTime2 : SparkingLight
{
    public LensFlare flare;

    /// <summary>
    /// The least brightness of the flare after a spark; 0 where an animation drives <see cref="SparkingLight.flareBrightness"/>.
    /// </summary>
    public float sparkBrightness;

    protected override void Spark()
    {
        PlaySparkSound(minDistance: 0.3f, spread: 100);
        flareBrightness = Math.Max(flareBrightness, sparkBrightness);
    }

    protected override void ShowFlare(float brightness) => flare.Color = flare.Color with { A = brightness };
}
