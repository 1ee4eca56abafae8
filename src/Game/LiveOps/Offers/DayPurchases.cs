namespace Linxi.Game;

/// <summary>How often the player has bought each package today.</summary>
public static class DayPurchases
{
    public static int DayBuyCount(int row)
    {
        // A clock that is set back must neither restore yesterday's count nor keep today's for ever.
        var stored = NoticeDatas.GetApplicationDate(ServerClock.ParseMilliseconds(SaveEntries.ReadText(TimeKey(row))));
        var last = stored;
        if (ServerClock.IsNewDay(ref last, TimeData.ApplicationNowTime)) return 0;
        if (last != stored) SaveTime(row);
        return CommonTools.ParseInt(SaveEntries.ReadText(CountKey(row)));
    }

    public static void BuyDayOnceBuy(int row)
    {
        SaveEntries.WriteText(CountKey(row), $"{DayBuyCount(row) + 1}");
        SaveTime(row);
    }

    static string TimeKey(int row) => SaveEntries.Key($"LastOnceBuy{row}");

    static string CountKey(int row) => SaveEntries.Key($"DayBuy_NUM{row}");

    static void SaveTime(int row) =>
        SaveEntries.WriteText(TimeKey(row), $"{NoticeDatas.GetApplicationMilliSecond(TimeData.ApplicationNowTime)}");
}
