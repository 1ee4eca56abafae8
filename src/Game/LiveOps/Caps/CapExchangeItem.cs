using System.Text.Json;
using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>One offer of the cap exchange, as the server writes it.</summary>
public sealed class CapExchangeItem
{
    /// <summary>Marks an offer for any slot that has no offers of its own.</summary>
    public const int AnySlot = -1;

    /// <summary>The number of the slot for which the offer is meant, from 1 to 6, or <see cref="AnySlot"/>.</summary>
    [JsonPropertyName("L")]
    public int locationType = AnySlot;

    [JsonPropertyName("R")]
    public string rewardString = "";

    /// <summary>The price in bottle caps.</summary>
    [JsonPropertyName("P")]
    public int price;

    /// <summary>
    /// The discount to show: 6 to 9 stand for a price of so many tenths. <see cref="price"/> already includes it.
    /// </summary>
    [JsonPropertyName("C")]
    public int cutoff;

    /// <summary>How often the offer can be bought until the next redraw.</summary>
    [JsonPropertyName("B")]
    public int buyCount;

    /// <summary>The index of the offer in the server's list.</summary>
    public int index;

    public RewardItem Goods => RewardItem.Parse(rewardString).FirstOrDefault();

    public bool IsOwned =>
        Goods is { IsSkin: true } skin && ProfileGunData.GetGunData(skin.Info).HasSkin(ProfileGunData.BestSkin);

    /// <param name="hours">The hours at which the slots are redrawn.</param>
    /// <returns>False when the text has no offers.</returns>
    public static bool FromJson(string js, out List<CapExchangeItem> offers, out List<float> hours)
    {
        (offers, hours) = ([], []);
        if (Json.ReadOrNull<Reply>(js) is not { } reply) return false;
        hours = reply.time.Split(',').Select(Values.NumberOrNull).OfType<float>().ToList().FindAll(hour => hour is >= 0 and < 24);
        foreach (var (place, row) in reply.items.Index())
        {
            try
            {
                var offer = Json.Read<CapExchangeItem>(row);
                offer.index = place;
                offers.Add(offer);
            }
            catch (JsonException error)
            {
                Log.Warning($"An offer of the cap exchange cannot be read: {error.Message}");
            }
        }
        return offers.Count > 0;
    }

    sealed class Reply
    {
        public string time = "";
        public JsonElement[] items = [];
    }
}
