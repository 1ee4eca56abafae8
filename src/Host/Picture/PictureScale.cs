namespace Linxi.Host;

/// <summary>The size of the level's picture as a share of the window's. It gives way until the frames come in time.</summary>
public static class PictureScale
{
    // Below this the corners of the meshes cost more than the pixels: the picture would blur and come no sooner.
    public const float Smallest = 0.5f;
    const float Notch = 0.05f;

    // The median of this many frames decides, so that a load or a collection moves nothing.
    const int FramesToJudge = 15;

    // A larger picture is tried only when it promises to stay this far inside its budget.
    const float Headroom = 0.95f;

    // The rest goes into steps, triangles and what is drawn at the window's size, whatever the scale.
    const float ShareOfPixels = 0.6f;

    static readonly float[] frames = new float[FramesToJudge];
    static int counted;

    public static float Value { get; private set; } = 1;

    /// <summary>Set by the player: the scale no longer adapts.</summary>
    public static bool IsFixed { get; private set; }

    public static void Fix(float value) => (Value, IsFixed) = (value, true);

    /// <summary>Takes the seconds that a frame kept the machine busy, waiting for the display not counted.</summary>
    public static void Judge(float seconds)
    {
        frames[counted++] = seconds;
        if (counted < FramesToJudge) return;
        counted = 0;
        Array.Sort(frames);
        if (!IsFixed)
            Value = Math.Clamp(MathF.Round(Next(frames[FramesToJudge / 2]) / Notch) * Notch, Smallest, 1);
    }

    /// <summary>Sharpness is given up for smoothness at first; once the picture turns soft, 33 frames a second must do.</summary>
    static float Budget(float scale) => float.Lerp(1 / 50f, 1 / 33f, Math.Min(1, (1 - scale) / 0.25f));

    static float Next(float seconds)
    {
        if (seconds > Budget(Value)) return Value - (seconds > 1.5f * Budget(Value) ? 3 : 1) * Notch;
        float larger = Value + Notch, growth = float.Lerp(1, larger * larger / (Value * Value), ShareOfPixels);
        return seconds * growth < Budget(larger) * Headroom ? larger : Value;
    }
}
