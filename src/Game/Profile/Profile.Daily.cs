namespace Linxi.Game;

// The daily tasks and limits.
public static partial class Profile
{
    const int DailyAllowance = 20;

    /// <summary>The places of the daily tasks in the save, each the "index" of one.</summary>
    public const int DailyTaskPlaces = 9;

    public static int dailyEnergyCount, dailyCount, dailyHeadshot;
    public static int dailyRewardUnlockNumber;
    public static readonly int[] dailyRewardState = new int[DailyTaskPlaces];

    public static int dailyCasinoCount;
    public static int dailyCopperBoxBuyCount, dailySilverBoxBuyCount;
    public static int dailyCopperBoxUseCount, dailySilverBoxUseCount, dailyGoldBoxUseCount;

    public static void UpdateDailyTask() => DailyTask(Writer);

    public static void LoadDailyTask() => DailyTask(Reader);

    /// <summary>Resets the daily values if a new day has begun. Call it before something counts for today.</summary>
    public static void CheckDay()
    {
        bool isNew = ServerClock.IsNewDay(ref lastGameDate, Clock.Utc);
        UpdateBase();
        if (!isNew) return;
        ResetDailyTask();
        ResetVideoMulti();
    }

    public static void ResetDailyTask()
    {
        dailyEnergyCount = dailyCount = dailyHeadshot = dailyRewardUnlockNumber = 0;
        dailyCasinoCount = dailyCopperBoxBuyCount = dailySilverBoxBuyCount = DailyAllowance;
        dailyCopperBoxUseCount = dailySilverBoxUseCount = dailyGoldBoxUseCount = DailyAllowance;
        Array.Clear(dailyRewardState);
        UpdateDailyTask();
    }

    /// <summary>The number of boxes of this kind that may still be bought today.</summary>
    public static int BoxBuysLeft(string box) => box switch
    {
        "boxcopper" => dailyCopperBoxBuyCount,
        "boxsilver" => dailySilverBoxBuyCount,
        _ => 0,
    };

    /// <summary>The number of boxes of this kind that may still be opened today.</summary>
    public static int BoxUsesLeft(string box) => box switch
    {
        "boxcopper" => dailyCopperBoxUseCount,
        "boxsilver" => dailySilverBoxUseCount,
        "boxgold" => dailyGoldBoxUseCount,
        _ => 0,
    };

    public static void CountBoxBought(string box)
    {
        if (box == "boxcopper") CountDown(ref dailyCopperBoxBuyCount);
        if (box == "boxsilver") CountDown(ref dailySilverBoxBuyCount);
        UpdateDailyTask();
    }

    public static void CountBoxOpened(string box)
    {
        if (box == "boxcopper") CountOpened(ref copperOpenTimes, ref dailyCopperBoxUseCount);
        if (box == "boxsilver") CountOpened(ref silverOpenTimes, ref dailySilverBoxUseCount);
        if (box == "boxgold") CountOpened(ref goldOpenTimes, ref dailyGoldBoxUseCount);
        UpdateDailyTask();
        UpdateBase();
    }

    public static void CountSpin()
    {
        CountDown(ref dailyCasinoCount);
        UpdateDailyTask();
    }

    static void CountOpened(ref int times, ref int left)
    {
        times++;
        CountDown(ref left);
    }

    static void CountDown(ref int left) => left = Math.Max(left - 1, 0);

    static void DailyTask(SaveEntries save)
    {
        save.Int("f55dd810aeff5dea", ref dailyEnergyCount);
        save.Int("1583b26c23a42e0d", ref dailyCount);
        save.Int("ad3acf812536ceda", ref dailyHeadshot);
        save.Int("dailyRewardUnlockNumber", ref dailyRewardUnlockNumber);
        save.Int("f55dd810aeff4dea", ref dailyCasinoCount, DailyAllowance);
        save.Int("f55dd820aeff4dea", ref dailySilverBoxBuyCount, DailyAllowance);
        save.Int("f55dd830aeff4dea", ref dailyCopperBoxBuyCount, DailyAllowance);
        save.Int("f55dd840aeff4dea", ref dailySilverBoxUseCount, DailyAllowance);
        save.Int("f55dd850aeff4dea", ref dailyCopperBoxUseCount, DailyAllowance);
        save.Int("f55dd860aeff4dea", ref dailyGoldBoxUseCount, DailyAllowance);
        for (int i = 0; i < dailyRewardState.Length; i++)
            save.Int($"1133a344728a1621{i}", ref dailyRewardState[i]);
    }
}
