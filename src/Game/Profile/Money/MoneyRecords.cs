namespace Linxi.Game;

/// <summary>Every payment and every spending of gems with its time, for events that reward them within a period.</summary>
public sealed class MoneyRecords
{
    const string PaymentsName = "RMBRecord";
    const string GemsName = "GemRecord";

    /// <summary>More than anybody pays or spends during one event. The record is written whole each time.</summary>
    const int Kept = 2000;

    public readonly MoneyRecord rmbRecord = StoredRecord.ReadOrStart(PaymentsName, () => new MoneyRecord());
    public readonly MoneyRecord gemRecord = StoredRecord.ReadOrStart(GemsName, () => new MoneyRecord());

    /// <summary>Raised after a payment or spending, so that screens can update their sums.</summary>
    public static event Action? Recorded;

    public static MoneyRecords INSTANCE => field ??= new MoneyRecords();

    public static void Recharge(decimal amount) => Record(PaymentsName, INSTANCE.rmbRecord, amount);

    public static void ConsumeGems(int amount) => Record(GemsName, INSTANCE.gemRecord, amount);

    public float GetRMBAmount(string utcStartTime, string utcEndTime) => rmbRecord.GetRecord(utcStartTime, utcEndTime);

    public float GetGemAmount(string utcStartTime, string utcEndTime) => gemRecord.GetRecord(utcStartTime, utcEndTime);

    static void Record(string name, MoneyRecord record, decimal amount)
    {
        long now = ServerClock.ToMilliseconds(ServerClock.Now);
        record.recordList.Add(new RecordData { Time = now.ToString(), Amount = amount.ToString() });
        record.recordList.RemoveRange(0, Math.Max(0, record.recordList.Count - Kept));
        StoredRecord.Save(name, record);
        Recorded?.Invoke();
    }
}
