/*
 * Keeps one purchase counter per shop pack and offer, in memory and in a stored JSON record. The
 * first use of the shared instance loads the record; after that, each change goes through one
 * setter that writes the whole record back at once. A coin or gem counter at 0 is what earns the
 * first-purchase bonus in CurrencyDatas.
 */
using System.Text.Json.Nodes;

namespace Linxi.Game;

/// <summary>How often the player has bought each pack of coins or gems and each offer.</summary>
public sealed class PurchaseTimesData
{
    const string RecordName = "PURCHASE_TIMES";
    const string CoinPack = "cashItem";
    const string GemPack = "goldItem";
    const string Offer = "packetItem";

    /// <summary>
    /// Both bounds are included, so offers 16 to 20 have no counter: they read as 0, and adding to
    /// them changes nothing.
    /// </summary>
    static readonly string[] CounterNames =
        [.. Names(CoinPack, 0, 5), .. Names(GemPack, 0, 6), .. Names(Offer, 0, 15), .. Names(Offer, 21, 23)];

    readonly OrderedDictionary<string, int> counters = new(CounterNames.Select(name => KeyValuePair.Create(name, 0)));

    public static PurchaseTimesData INSTANCE => field ??= Load();

    public int GetCashPurchaseTimes(int index) => counters.GetValueOrDefault(CoinPack + index);

    public int GetGoldPurchaseTimes(int index) => counters.GetValueOrDefault(GemPack + index);

    public int GetPackagePurchaseTimes(int index) => counters.GetValueOrDefault(Offer + index);

    public void AddCashPurchaseTimes(int index) => Set(CoinPack + index, GetCashPurchaseTimes(index) + 1);

    public void AddGoldPurchaseTimes(int index) => Set(GemPack + index, GetGoldPurchaseTimes(index) + 1);

    public void AddPackagePurchaseTimes(int index) => Set(Offer + index, GetPackagePurchaseTimes(index) + 1);

    public void ResetPackagePurchaseTimes(int index) => Set(Offer + index, 0);

    public void Save() => StoredRecord.Save(RecordName, ToJson());

    static IEnumerable<string> Names(string kind, int first, int last) =>
        Enumerable.Range(first, last - first + 1).Select(i => kind + i);

    static PurchaseTimesData Load()
    {
        // The starting record must list each counter at 0, because the loop below turns a missing
        // one into 1 and a new player would lose the first-purchase bonuses.
        var stored = StoredRecord.ReadOrStart(RecordName, () => new PurchaseTimesData().ToJson());
        var data = new PurchaseTimesData();
        // A counter that the record lacks counts as bought, so that cutting it out wins no second first-purchase bonus.
        foreach (string name in CounterNames)
            data.counters[name] = stored[name] is JsonValue value && value.TryGetValue(out int times) ? times : 1;
        return data;
    }

    JsonObject ToJson()
    {
        var json = new JsonObject();
        foreach (var (name, times) in counters)
            json[name] = times;
        json["playerId"] = "";
        return json;
    }

    /// <summary>
    /// Ignores a name outside CounterNames, which keeps the set of keys fixed, but saves even then.
    /// </summary>
    void Set(string name, int times)
    {
        if (counters.ContainsKey(name)) counters[name] = times;
        Save();
    }
}
