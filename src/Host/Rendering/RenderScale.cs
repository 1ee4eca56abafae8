namespace Linxi.Host;

/// <summary>Dynamic resolution: the level's render size relative to the window, adapted to the frame time.</summary>
public static class RenderScale
{
    // Below this the frame is bound by vertices, and fewer pixels gain nothing.
    public const float Min = 0.5f;

    /// <summary>The lowest scale at which the image still looks sharp, so that the frame rate comes first.</summary>
    public const float Sharp = 0.75f;

    const float Increment = 0.05f;

    // The scale follows the median of this many frames, so that single spikes don't count.
    const int SampleCount = 15;

    // The scale rises only if the predicted frame time stays below this fraction of the budget.
    const float Headroom = 0.95f;

    // The rest of a frame (steps, vertices, the UI) takes as long at any scale.
    const float PixelBoundFraction = 0.6f;

    static readonly float[] frameTimes = new float[SampleCount];
    static int sampled;

    public static float Value { get; private set; } = 1;

    /// <summary>Whether the player has set the scale, so that it is no longer adapted.</summary>
    public static bool IsFixed { get; private set; }

    public static void Fix(float value)
    {
        Value = value;
        IsFixed = true;
    }

    /// <summary>Returns to full size, after frames have suddenly become cheaper.</summary>
    public static void Reset() => Value = 1;

    /// <param name="seconds">The time that a frame took, without the wait for vertical sync.</param>
    /// <param name="interval">The time that a frame may take.</param>
    public static void Adapt(float seconds, float interval = Time.RealDelta)
    {
        frameTimes[sampled++] = seconds;
        if (sampled < SampleCount) return;
        sampled = 0;
        Array.Sort(frameTimes);
        if (!IsFixed)
            Value = Math.Clamp(MathF.Round(Next(frameTimes[SampleCount / 2] / interval) / Increment) * Increment, Min, 1);
    }

    /// <summary>The target frame time in intervals: the full frame rate while the image is sharp, at least half of it.</summary>
    static float Budget(float scale) => float.Lerp(2, 1, Math.Clamp((scale - Min) / (Sharp - Min), 0, 1));

    static float Next(float frameTime)
    {
        if (frameTime > Budget(Value)) return Value - (frameTime > 1.5f * Budget(Value) ? 3 : 1) * Increment;
        float next = Value + Increment;
        float costFactor = float.Lerp(1, next * next / (Value * Value), PixelBoundFraction);
        return frameTime * costFactor < Budget(next) * Headroom ? next : Value;
    }
}
