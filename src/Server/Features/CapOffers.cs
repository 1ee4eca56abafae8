namespace Linxi.Server;

/// <summary>The offers from which the cap exchange fills its six slots.</summary>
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

/// <param name="Slot">The slot for which the offer is meant, from 1 to 6, or -1 for any free one.</param>
/// <param name="Limit">How often the offer can be bought until the slots are redrawn.</param>
/// <param name="Badge">The discount badge: 6 to 9 stand for a price of so many tenths.</param>
sealed record CapOffer(Reward Reward, int Price, int Limit = 1, int Slot = -1, int Badge = 0);
