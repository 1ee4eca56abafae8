namespace Linxi.Server;

/// <summary>Sales: more coins or gems in a pack, and cheaper items.</summary>
sealed class Discounts(CalendarFolder calendar)
{
    const int CoinPacks = 6, GemPacks = 7;

    readonly List<Discount> discounts = calendar.ReadList<Discount>("discounts.json");

    public string Read(RequestContext context)
    {
        var (discount, run) = discounts.Running(context.Now).FirstOrDefault();
        if (discount == null) return "{}";

        var record = new Dictionary<string, string>
        {
            ["DISCOUNT_KEY"] = $"{discount.Id}-{run.Number}",
            ["START_TIME"] = run.Start.ToString(),
            ["END_TIME"] = run.End.ToString(),
        };
        for (int i = 0; i < CoinPacks; i++) record[$"CASH{i}"] = discount.Coins.ElementAtOrDefault(i).ToString();
        for (int i = 0; i < GemPacks; i++) record[$"GOLD{i}"] = discount.Gems.ElementAtOrDefault(i).ToString();
        foreach (var item in Enum.GetValues<DiscountedItem>())
            record[$"{item}".ToUpperInvariant()] = discount.Items.GetValueOrDefault(item).ToString();
        return Json.Write(record);
    }
}

/// <summary>A sale. Its values are fractions: 0.2 adds a fifth to a pack, and divides an item's price by 1.2.</summary>
sealed record Discount(string Id, Schedule When) : IScheduled
{
    public List<decimal> Coins { get; init; } = [];
    public List<decimal> Gems { get; init; } = [];
    public Dictionary<DiscountedItem, decimal> Items { get; init; } = [];
}

enum DiscountedItem { Grenade, Bloodbox, Ammobox, Inject, Bullet, EnergypackS, EnergypackB }
