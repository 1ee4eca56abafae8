namespace Linxi.Bot;

/// <summary>Judges a career by what the game has to be like for somebody who never pays.</summary>
sealed class Fairness
{
    const int SecondsPerHour = 3600;
    const int MostOthers = 6, MostMissionsForUpgrade = 15, FirstWaitAfter = 40, MostHelp = 3;
    const int MostDefeatsInFirstHour = 4, MostTries = 5;
    const float MostOthersOnAverage = 1.5f, MostForUpgradeOnAverage = 4, MostTriesOnAverage = 1.4f;
    const float LeastHours = 7.5f, MostHours = 11;

    readonly List<string> faults = [];
    double earliestWait = SecondsPerHour, waitedFirstHour, waitedLater;

    public double Seconds { get; private set; }

    /// <summary>The numbers of other missions that he played before each new story mission.</summary>
    public List<int> Others { get; } = [];

    /// <summary>How often he played each story mission until he won it.</summary>
    public List<int> Tries { get; } = [];

    public int DefeatsInFirstHour { get; private set; }

    /// <summary>The numbers of missions between two new weapons or improvements of the best one.</summary>
    public List<int> MissionsForUpgrade { get; } = [];

    /// <summary>The number of missions that he could not win alone.</summary>
    public int Helped { get; set; }

    /// <param name="firstWait">The time of day at which he had to wait for energy.</param>
    /// <param name="isStuck">Whether he has won no new story mission.</param>
    /// <param name="isPoor">Whether he could buy nothing.</param>
    public void EndDay(int day, double seconds, double waited, double firstWait, bool isStuck, bool isPoor)
    {
        if (Seconds < SecondsPerHour) waitedFirstHour += waited;
        else waitedLater += waited;
        if (waited > 0 && day > 1) earliestWait = Math.Min(earliestWait, firstWait);
        if (isStuck) faults.Add($"no new story mission on day {day}");
        if (isPoor) faults.Add($"nothing to buy on day {day}");
        Seconds += seconds;
    }

    public void NoteDefeat()
    {
        if (Seconds < SecondsPerHour) DefeatsInFirstHour++;
    }

    public void Print()
    {
        Console.WriteLine($"tries for a story mission: {Tries.Average():0.00} on average, {Tries.Max()} at most; "
            + $"{DefeatsInFirstHour} defeats in the first hour");
        Console.WriteLine($"others between two story missions: {Others.Average():0.00} on average, {Others.Max()} at most");
        Console.WriteLine($"a new or stronger weapon after {MissionsForUpgrade.Average():0.0} missions on average, "
            + $"{MissionsForUpgrade.Max()} at most");
        Console.WriteLine($"waited {waitedFirstHour / 60:0} min in the first hour and {waitedLater / 60:0} later, "
            + $"never before minute {earliestWait / 60:0}; helped {Helped} times");
    }

    /// <param name="isWhole">Whether the game was played to its end.</param>
    public IReadOnlyList<string> Faults(bool isWhole)
    {
        Demand(Others.Average() <= MostOthersOnAverage && Others.Max() <= MostOthers, "too much between the story missions");
        Demand(MissionsForUpgrade.Average() <= MostForUpgradeOnAverage && MissionsForUpgrade.Max() <= MostMissionsForUpgrade,
            "stronger weapons come too late");
        Demand(waitedFirstHour == 0 && earliestWait >= 60 * FirstWaitAfter, "energy stops him too early");
        Demand(Tries.Average() <= MostTriesOnAverage && Tries.Max() <= MostTries, "he loses too often");
        Demand(DefeatsInFirstHour <= MostDefeatsInFirstHour, "too hard a beginning");
        Demand(Helped <= MostHelp, "too often too hard");
        double hours = Seconds / SecondsPerHour;
        Demand(!isWhole || hours is >= LeastHours and <= MostHours, $"over after {hours:0.0} hours");
        return faults;

        void Demand(bool isFair, string otherwise)
        {
            if (!isFair) faults.Add(otherwise);
        }
    }
}
