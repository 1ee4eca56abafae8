namespace Linxi.Game;

/// <summary>A broken light that sparks at set intervals.</summary>
public sealed class GameParticleEmitByTime : Component
{
    const float minDistance = 0.275f, FlareFadeRate = 3;

    public SceneObject? flareTrans;
    public bool soundEnable;

    /// <summary>Seconds between sparks, repeated in order.</summary>
    public float[] intervals = [];

    /// <summary>The yaw of the flare while it is dark; at 90° it is fully visible.</summary>
    public float minAngle = 60;

    public float maxDistance = 50;
    public float flareBrightness;

    int index;
    float timer;

    protected override void Step()
    {
        if (intervals.Length == 0) return;
        if ((timer += Time.Delta) >= intervals[index])
        {
            if (soundEnable) PlaySparkSound();
            timer = 0;
            index = (index + 1) % intervals.Length;
        }
        flareBrightness = Math.Max(0, flareBrightness - FlareFadeRate * Time.Delta);
        flareTrans?.LocalEuler = new Vector3(0, float.Lerp(minAngle, 90, Math.Min(flareBrightness, 1)), 0);
    }

    void PlaySparkSound()
    {
        if (GameCameraController.INSTANCE is not { } rig) return;
        if (Vector3.Distance(rig.Owner.Position, Owner.Position) >= maxDistance) return;
        if (AudioManager.INSTANCE.Play("Effect/lightning_spark", Owner.Position, loop: false) is not { } spark) return;
        spark.Blend = 1;
        spark.Near = minDistance;
        spark.Far = maxDistance;
        spark.Spread = 0;
    }
}
