using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>The six slots of the cap exchange, with offers of all kinds, at any time of the day.</summary>
public sealed class CapExchangeTests : IDisposable
{
    const int Slots = 6;

    static readonly DateTime Noon = new(2026, 5, 4, 12, 0, 0);

    readonly ScriptedServer server;
    readonly TempFolder save = new();
    HeadlessRun run;
    string hours = "12", offers = "";

    /// <summary>The server's time, at UTC+8.</summary>
    DateTime now = Noon.AddHours(1);

    public CapExchangeTests()
    {
        server = new(url => url.Contains("k=time")
            ? $"{NoticeDatas.GetApplicationMilliSecond(now)}"
            : $$"""{"time": "{{hours}}", "items": [{{offers}}]}""");
        Offer((-1, "grenade,1", 8));
        run = Start();
    }

    static int?[] Drawn => [.. CapExchange.Slots.Select(slot => slot.itemdata?.index)];

    public void Dispose()
    {
        run.Dispose();
        save.Dispose();
    }

    HeadlessRun Start()
    {
        run?.Dispose();
        var game = server.StartGame(save.Path);
        Profile.LoadAll();
        Profile.Cap = 100;
        return game;
    }

    /// <summary>Offers this number of goods in each slot.</summary>
    void Offer(params (int Slot, string Reward, int Count)[] groups) => offers = string.Join(',',
        from row in groups
        from number in Enumerable.Range(1, row.Count)
        select $$"""{"L": {{row.Slot}}, "R": "{{row.Reward}}", "P": {{number}}, "C": 0, "B": 2}""");

    void Open() => Assert.Equal("", Ask());

    /// <returns>The word of the failure, or empty.</returns>
    string Ask()
    {
        string? end = null;
        CapExchange.RequestForCaps(() => end = "", failed => end = failed);
        run.Until(() => end != null);
        return end!;
    }

    [Fact]
    public void Ten_thousand_draws_give_each_offer_its_share_and_its_place()
    {
        const int Draws = 10_000, ForThird = 2, Free = 9;
        Offer((3, "silver,1", ForThird), (CapExchangeItem.AnySlot, "grenade,1", Free), (0, "gold,1", 1));
        Open();
        int[,] counts = new int[Slots, ForThird + Free + 1];
        for (int i = 0; i < Draws; i++)
        {
            CapExchange.DrawAll();
            Assert.Equal(Slots, Drawn.OfType<int>().Distinct().Count());
            foreach (var (slot, offer) in Drawn.Index()) counts[slot, offer!.Value]++;
        }
        for (int slot = 0; slot < Slots; slot++)
            for (int offer = 0; offer < counts.GetLength(1); offer++)
            {
                bool isThird = offer < ForThird;
                double share = offer == ForThird + Free || isThird != (slot == 2) ? 0 : isThird ? 1.0 / ForThird : 1.0 / Free;
                double spread = 5 * Math.Sqrt(Draws * share * (1 - share));
                Assert.InRange(counts[slot, offer], Draws * share - spread, Draws * share + spread);
            }
    }

    [Theory]
    [InlineData("12", -0.1, 0.1, true)]
    [InlineData("12", 0.1, 11, false)]
    [InlineData("12", 0.1, 23.9, false)]
    [InlineData("12", 0.1, 24.1, true)]
    [InlineData("2,5", 0, 13.9, false)]
    [InlineData("2,5", 0, 14.1, true)]
    [InlineData("2,5", 15, 17.1, true)]
    [InlineData("nonsense", 0.1, 24.1, true)]
    [InlineData("12", 50, 1, false)]
    [InlineData("12", 50, -40, false)]
    public void It_draws_anew_only_when_a_later_period_has_begun(string when, double first, double second, bool isNew)
    {
        (hours, now) = (when, Noon.AddHours(first));
        run = Start();
        Open();
        var seen = Drawn;
        Assert.True(CapExchange.Slots[0].Buy()!.Accept());
        now = Noon.AddHours(second);
        run = Start();
        Open();
        Assert.Equal(isNew ? 0 : 1, CapExchange.Slots[0].currentBuyCount);
        if (!isNew) Assert.Equal(seen, Drawn);
        Assert.InRange(CapExchange.UntilNextDraw, TimeSpan.Zero, TimeSpan.FromDays(1));
    }

    [Fact]
    public void Too_few_offers_fill_what_they_can_and_keep_the_draw_and_its_limits()
    {
        Offer((1, "silver,1", 1), (CapExchangeItem.AnySlot, "grenade,1", 3));
        Open();
        var seen = Drawn;
        Assert.Equal(4, seen.Count(offer => offer != null));
        while (CapExchange.Slots[0].Buy()!.Accept()) { }
        run = Start();
        Offer((1, "silver,1", 1), (CapExchangeItem.AnySlot, "grenade,1", 5));
        Open();
        Assert.Equal(seen[..4], Drawn[..4]);
        Assert.Equal(0, CapExchange.Slots[0].valueRemain);
        Assert.DoesNotContain(null, Drawn);
    }

    [Fact]
    public void What_the_player_agreed_to_is_what_he_gets_whatever_is_drawn_or_listed_meanwhile()
    {
        Open();
        var slot = CapExchange.Slots[4];
        var deal = slot.Buy()!;
        int price = deal.Price.Amount;
        Offer((-1, "gold,999", 8));
        Open();
        Assert.True(deal.Accept());
        Assert.Equal((100 - price, 1, 0), (Profile.Cap, ProfileItemConfigs.GetItemData("grenade")!.countSafe, Profile.Gold));

        Profile.Gold = 10;
        Assert.True(CapExchange.Renew().Accept());
        Assert.False(deal.Accept());
        Assert.Equal((100 - price, 0, "gold"), (Profile.Cap, Profile.Gold, slot.itemdata!.Goods.Kind));
    }

    [Theory]
    [InlineData("")]
    [InlineData("7, null, {\"R\": 5}")]
    public void A_page_without_offers_is_a_failure_and_changes_nothing(string page)
    {
        Open();
        var seen = Drawn;
        (offers, now) = (page, now.AddDays(1));
        run = Start();
        Assert.Equal("caps_offline_2", Ask());
        Assert.Equal((false, false), (CapExchange.IsLoaded, CapExchange.Renew().Accept()));
        Assert.Equal(seen, Drawn);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-5)]
    public void An_offer_without_a_price_cannot_be_bought(int price)
    {
        offers = $$"""{"L": 1, "R": "grenade,1", "P": {{price}}, "C": 0, "B": 2}""";
        Open();
        Assert.False(CapExchange.Slots[0].Buy()!.Accept());
        Assert.Equal((100, 0), (Profile.Cap, ProfileItemConfigs.GetItemData("grenade")!.countSafe));
    }

    [Fact]
    public void A_skin_is_sold_once_and_then_no_longer_drawn()
    {
        Offer((1, "texture,AK47", 1), (CapExchangeItem.AnySlot, "grenade,1", 6));
        Open();
        Assert.True(CapExchange.Slots[0].Buy()!.Accept());
        Assert.False(CapExchange.Slots[0].Buy()!.Accept());
        Profile.Gold = 10;
        CapExchange.Renew().Accept();
        Assert.DoesNotContain(0, Drawn);
    }

    [Fact]
    public void A_backup_brings_places_without_copies()
    {
        Open();
        var seen = Drawn;
        foreach (int slot in Enumerable.Range(1, Slots)) Preferences.Delete($"capexchange_offer{slot}");
        run = Start();
        Open();
        Assert.Equal(seen, Drawn);
    }

    [Fact]
    public void The_trader_sells_by_clicks_and_tells_what_is_missing()
    {
        using var menu = new GameRun();
        Profile.LoadAll();
        Profile.Cap = 1;
        menu.LoadScene(MenuLoader.SceneName);
        menu.Play(1);
        Click(menu, "2caps");
        menu.Play(1);
        var slot = CapExchange.Slots[2];
        var tag = Scene.All<CapExchangeUIItem>().Find(item => item.index == slot.postion)!.buyButton.Owner;
        Buy();
        Assert.Equal(WordResources.GetWord("dialog_no_caps"), Assert.Single(Boxes.Open).Title);
        Click(menu, "okButton");
        Profile.Cap = slot.itemdata!.price;
        Buy();
        Click(menu, "okButton");
        Assert.Equal((0, 1), (Profile.Cap, slot.currentBuyCount));
        Click(menu, "okButton");
        Press(menu, Key.Escape);
        Assert.IsType<MenuMain>(Menu.INSTANCE!.Top);

        void Buy()
        {
            menu.Click(tag);
            menu.Play(0.5f);
        }
    }
}
