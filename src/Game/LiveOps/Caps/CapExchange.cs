namespace Linxi.Game;

/// <summary>
/// The exchange of bottle caps for goods, in six slots. They are drawn at random from the server's
/// offers, and redrawn at fixed hours of the day.
/// </summary>
public static class CapExchange
{
    const int SlotCount = 6, RenewalPrice = 10;
    public const string LastDateKey = "capexchange_lastdate";

    static readonly TimeSpan Offset = TimeSpan.FromHours(ServerClock.UtcOffsetHours);

    static CapExchangeData[]? slots;

    /// <summary>The hours at UTC+8 at which the slots are redrawn.</summary>
    static List<float> autoRefreshHour = [12];

    /// <summary>The offers that the server sent last.</summary>
    public static List<CapExchangeItem> allList { get; private set; } = [];

    public static IReadOnlyList<CapExchangeData> Slots =>
        slots ??= [.. Enumerable.Range(1, SlotCount).Select(postion => new CapExchangeData(postion))];

    /// <summary>Whether the server has sent its offers since the program started.</summary>
    public static bool IsLoaded => allList.Count > 0;

    public static TimeSpan UntilNextDraw => NextDraw(lastRefreshDate) - Now;

    static DateTime Now => TimeData.ApplicationNowTime;

    /// <summary>The time of the last update. Saved in ticks of UTC; a time in the future becomes now.</summary>
    static DateTime lastRefreshDate
    {
        get => long.TryParse(Preferences.Get(LastDateKey, "0"), out long ticks) && ticks >= 0
            ? new DateTime(Math.Min(ticks, (Now - Offset).Ticks)) + Offset
            : default;
        set => Preferences.Set(LastDateKey, (value - Offset).Ticks.ToString());
    }

    /// <summary>Asks the server for the time and the offers, then updates the slots.</summary>
    /// <param name="failAct">Called with the key of the error message. The slots stay as they were.</param>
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

    /// <summary>
    /// Redraws the slots if one of the hours has passed since the last update. Otherwise only empty slots are filled.
    /// </summary>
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

    /// <summary>Offers to redraw the slots at once, for gems.</summary>
    public static Deal Renew() => new(new(MoneyType.Gold, RenewalPrice), () => IsLoaded, DrawAll);

    /// <summary>
    /// Fills the empty slots: first those that have offers of their own, then the others as far as offers are left.
    /// </summary>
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

    /// <summary>The first redraw at or after a time.</summary>
    static DateTime NextDraw(DateTime time) => autoRefreshHour
        .SelectMany(hour => new[] { time.Date.AddHours(hour), time.Date.AddDays(1).AddHours(hour) })
        .Where(draw => draw >= time).Min();
}
