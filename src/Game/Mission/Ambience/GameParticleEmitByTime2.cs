namespace Linxi.Game;

/// <summary>A sparking light with a lens flare.</summary>
public sealed class GameParticleEmitByTime2 : SparkingLight
{
    public LensFlare flare;

    protected override void Spark() => PlaySparkSound(minDistance: 0.3f, spread: 100);

    protected override void ShowFlare(float brightness) => flare.Color = flare.Color with { A = brightness };
}
