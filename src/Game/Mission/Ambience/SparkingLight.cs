namespace Linxi.Game;

/// <summary>A broken light that sparks at set intervals, with a flare that fades after each.</summary>
public abstract class SparkingLight : Component
{
    const float FlareFadeRate = 3;

    /// <summary>Seconds between sparks, repeated in order.</summary>
    public float[] intervals = [];

    public float maxDistance = 50;
    public float flareBrightness;

    /// <summary>
    /// The least brightness of the flare after a spark; 0 where an animation drives <see cref="flareBrightness"/>.
    /// </summary>
    public float sparkBrightness;

    int index;
    float timer;

    protected override void Step()
    {
        if (intervals.Length == 0) return;
        if ((timer += Time.Delta) >= intervals[index])
        {
            Spark();
            flareBrightness = Math.Max(flareBrightness, sparkBrightness);
            timer = 0;
            index = (index + 1) % intervals.Length;
        }
        flareBrightness = Math.Max(0, flareBrightness - FlareFadeRate * Time.Delta);
        ShowFlare(Math.Min(flareBrightness, 1));
    }

    protected abstract void Spark();

    protected abstract void ShowFlare(float brightness);

    protected void PlaySparkSound(float minDistance, float spread)
    {
        if (GameCameraController.INSTANCE is not { } rig) return;
        if (Vector3.Distance(rig.Owner.Position, Owner.Position) >= maxDistance) return;
        if (AudioManager.INSTANCE.Play("Effect/lightning_spark", Owner.Position, loop: false) is not { } spark) return;
        spark.Blend = 1;
        spark.Near = minDistance;
        spark.Far = maxDistance;
        spark.Spread = spread;
    }
}
