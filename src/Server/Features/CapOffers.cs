namespace Linxi.Server;

/// <summary>What the cap exchange draws its six slots from.</summary>
sealed class CapOffers(CalendarFolder calendar, Switches switches)
{
    readonly List<CapOffer> offers = calendar.ReadList<CapOffer>("caps.json");

    public string Read() => Json.Write(new
    {
        time = switches.Read("capHours"),
        items = offers.Select(offer => new
        {
            L = offer.Slot,
            R = offer.Reward.Text,
            P = offer.Price,
            C = offer.Badge,
            B = offer.Limit,
        }),
    });
}

/// <param name="Slot">1 to 6, or -1 for any slot that is left.</param>
/// <param name="Limit">How often it can be bought until the next draw.</param>
/// <param name="Badge">6 to 9 shows that tenth of the price.</param>
sealed record CapOffer(Reward Reward, int Price, int Limit = 1, int Slot = -1, int Badge = 0);
