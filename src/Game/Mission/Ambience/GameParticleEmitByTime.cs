namespace Linxi.Game;

/// <summary>A sparking light whose flare is a quad that each spark turns face on.</summary>
public sealed class GameParticleEmitByTime : SparkingLight
{
    public SceneObject? flareTrans;
    public bool soundEnable;

    /// <summary>The yaw of the flare while it is dark; at 90° it is fully visible.</summary>
    public float minAngle = 60;

    protected override void Spark()
    {
        if (soundEnable) PlaySparkSound(minDistance: 0.275f, spread: 0);
    }

    protected override void ShowFlare(float brightness)
    {
        if (flareTrans == null) return;
        flareTrans.Active = brightness > 0;
        flareTrans.LocalEuler = new Vector3(0, float.Lerp(minAngle, 90, brightness), 0);
    }
}
