namespace Linxi.Host;

/// <summary>Game time, real time and the time scale. The game runs in fixed steps.</summary>
public static class Time
{
    public const int StepsPerSecond = 60;

    /// <summary>The length of a step, whatever the speed.</summary>
    public const float RealDelta = 1f / StepsPerSecond;

    static readonly List<TimeHold> holds = [];
    static double sceneLoadedAt;

    /// <summary>The number of the running step.</summary>
    public static long Steps { get; private set; }

    /// <summary>The game time that this step covers.</summary>
    public static float Delta { get; private set; } = RealDelta;

    public static double Now { get; private set; }
    public static double Real => Steps / (double)StepsPerSecond;
    public static float InScene => (float)(Now - sceneLoadedAt);

    /// <summary>The requested time scale; a lower hold overrides it.</summary>
    public static float Scale { get; set => field = Math.Max(value, 0); } = 1;

    public static float Speed => Math.Min(Scale, LowestHold);

    /// <summary>Whether the game is paused. False in even the slowest slow motion.</summary>
    public static bool Stopped => LowestHold == 0;

    /// <summary>The length of this step for what ignores slow motion but not a pause.</summary>
    public static float UnpausedDelta => Stopped ? 0 : RealDelta;

    static float LowestHold
    {
        get
        {
            float lowest = float.PositiveInfinity;
            foreach (var hold in holds)
                lowest = Math.Min(lowest, hold.Value);
            return lowest;
        }
    }

    /// <summary>Caps the time scale at the value until the hold is released.</summary>
    public static TimeHold Hold(float value)
    {
        var hold = new TimeHold { Value = value };
        holds.Add(hold);
        return hold;
    }

    internal static void Release(TimeHold hold) => holds.Remove(hold);

    internal static void Advance()
    {
        Steps++;
        Delta = RealDelta * Speed;
        Now += Delta;
    }

    internal static void BeginScene() => sceneLoadedAt = Now;
}

/// <summary>An upper limit on the time scale. Its owner may change it and must release it.</summary>
public sealed class TimeHold
{
    internal TimeHold() { }

    public float Value { get; set; }

    public void Release() => Time.Release(this);
}
