namespace Linxi.Bot;

/// <summary>What a career is judged by: how long it takes, what is played between the story missions, and the waiting.</summary>
sealed class Diary
{
    const int SecondsPerHour = 3600;

    readonly Dictionary<CMissionName, int> played = [];
    readonly Dictionary<string, int> defeats = [];
    readonly List<(string Name, bool IsWon)> today = [];
    readonly List<int> othersBetweenStories = [], missionsPerImprovement = [];
    int others, power, missionsWithThisPower;
    double secondsBefore, waitedFirstHour, waitedLater, waitedToday, firstWait;
    double earliestWait = SecondsPerHour;

    public int Day { get; private set; } = 1;

    /// <summary>Since the last new one of an area's story.</summary>
    public int MissionsSinceStory { get; private set; }

    double Seconds => secondsBefore + Time.Real;

    public int DefeatsAt(MissionBriefing mission) => defeats.GetValueOrDefault(NameOf(mission));

    public int DefeatsToday(MissionBriefing mission) => today.Count(attempt => attempt == (NameOf(mission), false));

    public int TriesToday(MissionBriefing mission) => today.Count(attempt => attempt.Name == NameOf(mission));

    public void Note(MissionBriefing mission, bool isWon)
    {
        Note(mission.Kind, NameOf(mission), isWon);
        if (isWon && IsStory(mission.Kind) && mission.Map < Constants.DLC_OFFSET) MissionsSinceStory = 0;
    }

    public void Note(CMissionName kind, string name, bool isWon)
    {
        bool isNewTry = today.LastOrDefault() == (name, false);
        today.Add((name, isWon));
        played[kind] = played.GetValueOrDefault(kind) + 1;
        if (!isWon) defeats[name] = defeats.GetValueOrDefault(name) + 1;
        MissionsSinceStory++;
        if (IsStory(kind) && isWon)
        {
            othersBetweenStories.Add(others);
            others = 0;
        }
        else if (!IsStory(kind) && !isNewTry) others++;
        NotePower();
    }

    /// <summary>Since that time of this day.</summary>
    public void NoteWait(double since)
    {
        double seconds = Time.Real - since;
        if (waitedToday == 0) firstWait = since;
        waitedToday += seconds;
        if (Seconds <= SecondsPerHour) waitedFirstHour += seconds;
        else waitedLater += seconds;
    }

    public void EndDay(MissionBriefing? next)
    {
        Console.WriteLine($"day {Day,2}  {next?.Config.configureName ?? "the end",-16} power {power,4} of {next?.NeedScore ?? 0,4}  "
            + $"coins {Profile.Cash,6}  gems {Profile.Gold,4}  silver {Profile.Silver,4}  caps {Profile.Cap,3}  energy {Profile.Energy}  "
            + $"missions {today.Count,2}  waited {waitedToday / 60:0} min" + (waitedToday > 0 ? $" from minute {firstWait / 60:0}" : ""));
        if (waitedToday > 0 && Day > 1) earliestWait = Math.Min(earliestWait, firstWait);
        waitedToday = 0;
        today.Clear();
        secondsBefore += Time.Real;
        Day++;
    }

    public void Close()
    {
        Console.WriteLine($"{secondsBefore / SecondsPerHour:0.0} hours on {Day - 1} days, {played.Values.Sum()} missions: "
            + string.Join(", ", played.Select(kind => $"{kind.Value} {kind.Key}")) + $"; {defeats.Values.Sum()} defeats");
        Console.WriteLine($"others between two story missions: {othersBetweenStories.Average():0.00} on average, {othersBetweenStories.Max()} at most");
        Console.WriteLine($"{ProfileGunConfigs.OwnedArray.Length} weapons; a stronger one after {missionsPerImprovement.Average():0.0} missions "
            + $"on average, {missionsPerImprovement.Max()} at most");
        Console.WriteLine($"waited {waitedFirstHour / 60:0} min in the first hour and {waitedLater / 60:0} later, never before minute {earliestWait / 60:0}");
    }

    static bool IsStory(CMissionName kind) => kind is CMissionName.MainLine or CMissionName.Boss;

    static string NameOf(MissionBriefing mission) => $"{mission.Activity?.ACT_ID}{mission.Config.configureName} {mission.Number}";

    /// <summary>Of the best weapon that the story allows.</summary>
    void NotePower()
    {
        missionsWithThisPower++;
        int best = ProfileGunConfigs.OwnedArray.Where(MissionRules.Of(0, CMissionName.MainLine).Allows).Max(ProfileGunData.GetScore);
        if (best <= power) return;
        missionsPerImprovement.Add(missionsWithThisPower);
        (power, missionsWithThisPower) = (best, 0);
    }
}
