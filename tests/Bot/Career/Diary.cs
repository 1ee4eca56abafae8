/*
 * Keeps the record of a career that decides what to play next and whether the game is fair. Each
 * attempt comes in through Note and each wait through NoteWait; both feed the totals of the day
 * and of the career. EndDay prints the day, hands its figures to Fairness and clears them, so it
 * has to run once after each day and before Close. Attempts are matched by the text that NameOf
 * builds.
 */
namespace Linxi.Bot;

/// <summary>Remembers what was played, and tells of each day.</summary>
sealed class Diary
{
    // After this many defeats in a row he plays something else first.
    const int Patience = 3;

    readonly Dictionary<CMissionName, int> played = [];
    /// <summary>
    /// Totals for the whole career: neither a win nor a new day resets them.
    /// </summary>
    readonly Dictionary<string, int> defeats = [];
    readonly List<(string Name, bool IsWon)> today = [];
    /// <summary>
    /// Bought is 1 for a single weapon without levels, so boughtBefore starts there and the first
    /// day counts only what is new.
    /// </summary>
    int others, power, weapons, missionsSinceUpgrade, storiesToday, boughtBefore = 1;
    double waitedToday, firstWait;

    public Fairness Fairness { get; } = new();

    public int Day { get; private set; } = 1;

    /// <summary>The missions played since a new story mission was last won.</summary>
    public int MissionsSinceStory { get; private set; }

    /// <summary>The number of his weapons, including his first one, and of the levels of their parts.</summary>
    static int Bought => ProfileGunConfigs.OwnedArray.Sum(gun => 1 + ProfileGunData.GetGunData(gun).levels.Sum());

    public static bool IsStory(CMissionName kind) => kind is CMissionName.MainLine or CMissionName.Boss;

    public int DefeatsAt(MissionBriefing mission) => defeats.GetValueOrDefault(NameOf(mission));

    public int DefeatsToday(MissionBriefing mission) => today.Count(attempt => attempt == (NameOf(mission), false));

    public int TriesToday(MissionBriefing mission) => today.Count(attempt => attempt.Name == NameOf(mission));

    /// <summary>
    /// True right after the third, sixth or ninth defeat at a mission, counted over the career. Any
    /// other attempt in between, or a new day, makes it false, because the last entry of today no
    /// longer matches.
    /// </summary>
    public bool IsFedUpWith(MissionBriefing mission) =>
        today.LastOrDefault() == (NameOf(mission), false) && DefeatsAt(mission) % Patience == 0;

    public void Note(MissionBriefing mission, bool isWon)
    {
        Note(mission.Kind, NameOf(mission), isWon);
        // Has to follow the other Note, which adds one to the count for this mission too.
        if (isWon && IsStory(mission.Kind) && mission.Map < Constants.DLC_OFFSET) MissionsSinceStory = 0;
    }

    public void Note(CMissionName kind, string name, bool isWon)
    {
        // Read before the attempt is added, or it would see itself. A retry straight after a
        // defeat doesn't count as another mission: losing a side mission and then winning it adds
        // one to others, not two.
        bool isNewTry = today.LastOrDefault() == (name, false);
        today.Add((name, isWon));
        played[kind] = played.GetValueOrDefault(kind) + 1;
        if (!isWon)
        {
            defeats[name] = defeats.GetValueOrDefault(name) + 1;
            Fairness.NoteDefeat();
        }
        MissionsSinceStory++;
        if (IsStory(kind) && isWon)
        {
            Fairness.Others.Add(others);
            // Two defeats and then the win make three tries.
            Fairness.Tries.Add(defeats.GetValueOrDefault(name) + 1);
            others = 0;
            storiesToday++;
        }
        else if (!IsStory(kind) && !isNewTry) others++;
        // Runs after defeats as well, since weapons are bought between missions whatever their
        // outcome.
        NoteWeapons();
    }

    /// <summary>Notes that nothing could be played since that time of the day.</summary>
    public void NoteWait(double since)
    {
        // Only the first wait of a day sets the time. It stays after the day ends, but Fairness
        // reads it only when that day had a wait.
        if (waitedToday == 0) firstWait = since;
        waitedToday += Time.Real - since;
    }

    public void EndDay(MissionBriefing? next)
    {
        // Weapons and levels gained since the last day ended.
        int bought = Bought - boughtBefore;
        Console.WriteLine($"day {Day,2}  {next?.Config.configureName ?? "the end",-16} "
            + $"power {power,4} of {next?.NeedScore ?? 0,4}  "
            + $"coins {Profile.Cash,6}  gems {Profile.Gold,4}  silver {Profile.Silver,4}  caps {Profile.Cap,3}  "
            + $"energy {Profile.Energy}  missions {today.Count,2}  bought {bought,2}  waited {waitedToday / 60:0} min"
            + (waitedToday > 0 ? $" from minute {firstWait / 60:0}" : ""));
        // Has to come before the resets below, which clear the waits and stories that it passes
        // on. A day without purchases counts as poor only while he still wants something.
        Fairness.EndDay(Day, Time.Real, waitedToday, firstWait, isStuck: storiesToday == 0, isPoor: bought == 0 && WantsMore);
        today.Clear();
        (waitedToday, storiesToday, boughtBefore) = (0, 0, Bought);
        Day++;
    }

    public void Close()
    {
        // EndDay has already moved on to the next day, so the days played are one fewer.
        Console.WriteLine($"{Fairness.Seconds / 3600:0.0} hours on {Day - 1} days, {played.Values.Sum()} missions: "
            + string.Join(", ", played.Select(kind => $"{kind.Value} {kind.Key}"))
            + $"; {defeats.Values.Sum()} defeats; {ProfileGunConfigs.OwnedArray.Length} weapons");
        Fairness.Print();
    }

    /// <summary>Whether he is still in the story, and there are better weapons than his.</summary>
    static bool WantsMore => ProfileStgData.GetStgData(Constants.MAP_NUMBER - 1).bossMissionIndex == 0 && Armoury.HasWishes;

    /// <summary>
    /// The activity and the number keep missions apart that share a configuration. Without an
    /// activity, the name starts with the configuration.
    /// </summary>
    static string NameOf(MissionBriefing mission) => $"{mission.Activity?.ACT_ID}{mission.Config.configureName} {mission.Number}";

    void NoteWeapons()
    {
        if (!WantsMore) return;
        missionsSinceUpgrade++;
        int count = ProfileGunConfigs.OwnedArray.Length;
        // Only more power or another number of weapons ends the count. If power rises from 200 to
        // 230 at the fourth mission, 4 is recorded and the count starts again at 0. The first call
        // finds no weapons noted, so it records 1.
        if (Armoury.Power <= power && count == weapons) return;
        Fairness.MissionsForUpgrade.Add(missionsSinceUpgrade);
        (power, weapons, missionsSinceUpgrade) = (Armoury.Power, count, 0);
    }
}
