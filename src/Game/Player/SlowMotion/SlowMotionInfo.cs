namespace Linxi.Game;

/// <summary>One slow-motion request: it fades in for its duration, holds for its length, and fades out again.</summary>
sealed class SlowMotionInfo(string name)
{
    public float targetScale, length, duration = 0.5f, timer;

    public string name { get; } = name;

    public bool isFinished => timer >= length + 2 * duration;

    public float scale
    {
        get
        {
            if (timer <= 0 || isFinished) return 1;
            if (timer <= duration) return float.Lerp(1, targetScale, timer / duration);
            if (timer <= duration + length) return targetScale;
            return float.Lerp(targetScale, 1, (timer - duration - length) / duration);
        }
    }
}
