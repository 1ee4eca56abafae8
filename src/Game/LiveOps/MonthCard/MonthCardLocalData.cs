namespace Linxi.Game;

/// <summary>The game's copy of the month card; without one all 0 but <see cref="endedTime"/>.</summary>
public sealed class MonthCardLocalData
{
    const string Record = "MonthCardLocal";

    /// <summary>The time at which the running card was first bought, in milliseconds since 1970.</summary>
    public long boughtTime;
    public int recievedCount, totalCount;

    /// <summary>The <see cref="boughtTime"/> of the last card that was used up. Another server may still count gifts.</summary>
    public long endedTime;

    public int Remaining => totalCount - recievedCount;

    /// <summary>The number of gifts to take now: one for each day since the purchase. Those of missed days wait.</summary>
    public int Due => Math.Clamp(DaysBegun - recievedCount, 0, Remaining);

    static long Now => NoticeDatas.GetApplicationMilliSecond(TimeData.ApplicationNowTime);

    int DaysBegun => ServerClock.Today.DayNumber
        - ServerClock.DayOf(NoticeDatas.GetApplicationDate(Math.Min(boughtTime, Now))).DayNumber + 1;

    bool IsSound =>
        boughtTime >= 0 && recievedCount >= 0 && (recievedCount < totalCount || (recievedCount, totalCount) == (0, 0));

    public static MonthCardLocalData Load() =>
        StoredRecord.Read<MonthCardLocalData>(Record) is { IsSound: true } card ? card : new();

    /// <summary>Formats the card as the server reads it; empty without one.</summary>
    public override string ToString() => totalCount == 0 ? "" : $"{boughtTime},{recievedCount},{totalCount}";

    /// <summary>Adds gifts. A running card keeps its first day and lasts longer.</summary>
    internal void Extend(int gifts)
    {
        if (totalCount == 0) boughtTime = Now;
        totalCount += gifts;
        Save();
    }

    /// <summary>Counts a gift as taken.</summary>
    internal void Punch()
    {
        if (totalCount == 0) return;
        recievedCount++;
        Save();
    }

    /// <summary>Takes over what the server knows, unless the card has been renewed or used at another server since.</summary>
    internal void CopyFrom(MonthCardData data)
    {
        var known = (data.boughtTime, data.totalCount, data.totalCount - data.leastDayCount);
        if (data.boughtTime <= endedTime || known.CompareTo((boughtTime, totalCount, recievedCount)) < 0) return;
        (boughtTime, totalCount, recievedCount) = known;
        Save();
    }

    /// <summary>Corrects a purchase in the future, made by a clock that was ahead, to today.</summary>
    internal void MendDate()
    {
        if (boughtTime <= Now) return;
        boughtTime = Now;
        Save();
    }

    void Save()
    {
        // A card without gifts left is used up.
        if (Remaining == 0) (endedTime, boughtTime, recievedCount, totalCount) = (Math.Max(endedTime, boughtTime), 0, 0, 0);
        StoredRecord.Save(Record, this);
    }
}
