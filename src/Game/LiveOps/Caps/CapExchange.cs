namespace Linxi.Game;

/// <summary>
/// Goods for bottle caps, in six slots. They are drawn from the server's offers, and drawn anew at certain hours of the day.
/// </summary>
public static class CapExchange
{
    const int SlotCount = 6, RenewalPrice = 10;
    public const string LastDateKey = "capexchange_lastdate";

    static readonly TimeSpan Offset = TimeSpan.FromHours(ServerClock.UtcOffsetHours);

    static CapExchangeData[]? slots;

    /// <summary>At UTC+8.</summary>
    static List<float> autoRefreshHour = [12];

    /// <summary>What the server last offered.</summary>
    public static List<CapExchangeItem> allList { get; private set; } = [];

    public static IReadOnlyList<CapExchangeData> Slots =>
        slots ??= [.. Enumerable.Range(1, SlotCount).Select(postion => new CapExchangeData(postion))];

    /// <summary>The server has sent its offers since the program has started.</summary>
    public static bool IsLoaded => allList.Count > 0;

    public static TimeSpan UntilNextDraw => NextDraw(lastRefreshDate) - Now;

    static DateTime Now => TimeData.ApplicationNowTime;

    /// <summary>When the slots were last looked at. Saved in ticks of UTC; a time in the future becomes now.</summary>
    static DateTime lastRefreshDate
    {
        get => long.TryParse(Preferences.Get(LastDateKey, "0"), out long ticks) && ticks >= 0
            ? new DateTime(Math.Min(ticks, (Now - Offset).Ticks)) + Offset
            : default;
        set => Preferences.Set(LastDateKey, (value - Offset).Ticks.ToString());
    }

    /// <summary>Asks for the time and the offers, and brings the slots up to date.</summary>
    /// <param name="failAct">Gets the word that says what failed. The slots stay as they were.</param>
    public static void RequestForCaps(Action successAct, Action<string> failAct)
    {
        TimeData.Load(() => WebTextRequest.Request(WebURLUtil.Switch("_CapCode_"), End, _ => Fail()).Owner.Survive(),
            () => failAct("caps_offline_1"));

        void Fail() => failAct("caps_offline_2");

        void End(WebTextRequest request)
        {
            if (!CapExchangeItem.FromJson(request.text, out var offers, out var hours))
            {
                Log.Warning("The offers of the cap exchange cannot be read");
                Fail();
                return;
            }
            allList = offers;
            if (hours.Count > 0) autoRefreshHour = hours;
            Update();
            successAct();
        }
    }

    /// <summary>Draws anew once an hour for it has come. Otherwise the draw stays, and only empty slots are filled.</summary>
    public static void Update()
    {
        bool isDue = NextDraw(Now) > NextDraw(lastRefreshDate);
        lastRefreshDate = Now;
        if (isDue) DrawAll();
        else Fill();
    }

    public static void DrawAll()
    {
        foreach (var slot in Slots) slot.Draw(null);
        Fill();
    }

    /// <summary>New offers at once, for gems.</summary>
    public static Deal Renew() => new(new(MoneyType.Gold, RenewalPrice), () => IsLoaded, DrawAll);

    /// <summary>First the slots that have offers of their own, then the others as far as there are any.</summary>
    static void Fill()
    {
        var available = allList.FindAll(offer => !offer.IsOwned);
        var drawn = Slots.Select(slot => slot.itemdata?.index).ToHashSet();
        foreach (var slot in Slots.Where(slot => slot.itemdata == null))
        {
            var choice = available.FindAll(offer => offer.locationType == slot.postion);
            if (choice.Count == 0) choice = available.FindAll(IsFree);
            if (choice.Count == 0) continue;
            slot.Draw(Rng.Gameplay.Pick(choice));
            drawn.Add(slot.itemIndex);
        }

        bool IsFree(CapExchangeItem offer) => offer.locationType == CapExchangeItem.AnySlot && !drawn.Contains(offer.index);
    }

    /// <summary>The first of the hours at or after a time.</summary>
    static DateTime NextDraw(DateTime time) => autoRefreshHour
        .SelectMany(hour => new[] { time.Date.AddHours(hour), time.Date.AddDays(1).AddHours(hour) })
        .Where(draw => draw >= time).Min();
}
