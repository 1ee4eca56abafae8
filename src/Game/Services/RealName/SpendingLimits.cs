namespace Linxi.Game;

/// <summary>Limits the spending of minors per purchase and within thirty days, by age.</summary>
public static class SpendingLimits
{
    const string RecordName = "RN_PurchaseRecord";
    const int DaysOfMonth = 30, YoungestAge = 8;

    static readonly DateOnly pivot = new(2000, 1, 1);

    /// <summary>The limits in yuan for players below an age.</summary>
    static readonly (int Age, int Once, int Month, string OnceWord, string MonthWord)[] bands =
    [
        (16, 50, 200, "realname_once_8", "realname_month_8"),
        (18, 100, 400, "realname_once_16", "realname_month_16"),
    ];

    static List<PurchaseRecord> recordList => field ??= StoredRecord.ReadOrStart(RecordName, () => new List<PurchaseRecord>());

    static int Day => ServerClock.Today.DayNumber - pivot.DayNumber;

    static decimal SpentInMonth =>
        recordList.Where(record => record.payDay > Day - DaysOfMonth).Sum(record => record.price) / 10m;

    public static void AddPay(string sku, decimal price)
    {
        recordList.Add(new() { sku = sku, payDay = Day, price = (int)(price * 10) });
        StoredRecord.Save(RecordName, recordList);
    }

    /// <summary>The reason why a player of this age may not spend the amount now; null if he may.</summary>
    public static string? Refusal(int age, decimal price)
    {
        if (age < YoungestAge) return WordResources.GetWord("realname_no_pay");
        if (Array.Find(bands, band => age < band.Age) is not { Age: > 0 } band) return null;
        decimal left = Math.Max(band.Month - SpentInMonth, 0);
        if (price <= Math.Min(band.Once, left)) return null;
        string rule = WordResources.GetWord(price > band.Once ? band.OnceWord : band.MonthWord);
        return $"{rule}\n\n{WordResources.Format("realname_month_left", $"{left:0.0}")}";
    }
}
