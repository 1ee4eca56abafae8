namespace Linxi.Game;

/// <summary>The activities that the server runs now, one for each area.</summary>
public static class MissionActDatas
{
    const float LoadInvalidTime = 120, SecondsBetweenAttempts = 15;

    static readonly Dictionary<int, MissionActData> dict = [];
    static MissionActLoad? running;
    static double validUntil, nextAttempt;

    /// <summary>Raised when a load has updated the activities.</summary>
    public static event Action? Loaded;

    /// <summary>Whether the server has sent all activities in the last two minutes.</summary>
    public static bool isLoaded => Clock.Uptime < validUntil;

    /// <summary>The activity of a map's area; null without one. All maps from the fifth on share an area.</summary>
    public static MissionActData? Get(int map) => dict.GetValueOrDefault(Constants.GetActivityId(map));

    public static IEnumerable<MissionActData> All => dict.Values;

    /// <summary>
    /// Asks the server for the activities, unless it has just answered. Call it regularly while they are shown.
    /// </summary>
    public static void Load()
    {
        if (isLoaded || Constants.isTutorial || Clock.Uptime < nextAttempt) return;
        nextAttempt = Clock.Uptime + SecondsBetweenAttempts;
        running = new MissionActLoad(LoadEnd);
    }

    /// <summary>
    /// Marks the activities as outdated after the player's records have changed, and ignores answers still on their way.
    /// </summary>
    public static void Expire()
    {
        running = null;
        validUntil = nextAttempt = 0;
    }

    static void LoadEnd(MissionActLoad load)
    {
        if (load != running) return;
        running = null;
        if (load.Activities is { } activities) Set(activities, load.IsWhole);
    }

    internal static void Set(IEnumerable<MissionActData> activities, bool isWhole = true)
    {
        if (isWhole) validUntil = Clock.Uptime + LoadInvalidTime;
        MissionActClaims.Watch();
        dict.Clear();
        foreach (var activity in activities)
            if (!dict.TryAdd(activity.AREA_ID_INT, activity))
                Log.Warning($"The activity {activity.ACT_ID} is the second in its area");
        Loaded?.Invoke();
    }
}
