using System.Text.Json;
using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>A list of amounts in the order in which they were paid or spent.</summary>
public sealed class MoneyRecord : IJsonOnDeserialized
{
    public List<RecordData> recordList = [];

    /// <summary>The sum between two times (milliseconds since 1970), both included.</summary>
    public float GetRecord(string utcStartTime, string utcEndTime) => recordList
        .Where(entry => RecordData.CompareTime(entry.Time, utcStartTime) >= 0)
        .Where(entry => RecordData.CompareTime(entry.Time, utcEndTime) <= 0)
        .Sum(entry => entry.GetAmount());

    // The reader refuses null for a field, but lets it into a list.
    void IJsonOnDeserialized.OnDeserialized()
    {
        if (recordList.Contains(null!)) throw new JsonException("an entry is null");
    }
}

/// <summary>One payment or spending.</summary>
public sealed class RecordData
{
    public string Time = "";
    public string Amount = "0";

    /// <summary>Compares decimal texts as numbers, however long they are.</summary>
    public static int CompareTime(string d1, string d2) =>
        Math.Sign(d1.Length != d2.Length ? d1.Length - d2.Length : string.CompareOrdinal(d1, d2));

    public float GetAmount() => Values.NumberOrNull(Amount) ?? 0;
}
