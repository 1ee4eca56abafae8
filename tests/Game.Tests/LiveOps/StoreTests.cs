using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>Everything that is sold for money, at a till that behaves well or badly. There is no menu here to help.</summary>
public sealed class StoreTests : IDisposable
{
    readonly SavedGame game = new SavedGame().Start();
    readonly List<OrderState> ends = [];

    Action<TillAnswer> answer = _ => { };

    static StoreEntry Coins => StoreEntry.Cash(3);

    static Belongings Owned => Belongings.Now() with { Energy = 0 };

    public void Dispose() => game.Dispose();

    Order Buy(StoreEntry entry)
    {
        game.Run.Play(3);
        IabController.Store = (_, _, answered) => answer = answered;
        return IabController.Purchase(entry, order => ends.Add(order.Status));
    }

    /// <summary>Goes on with what a game that is killed now leaves on the disk.</summary>
    void Kill() => game.Start(game.OnDisk);

    [Theory]
    [InlineData("Done Done Failed", true)]
    [InlineData("late Done", true)]
    [InlineData("Cancelled Done", false)]
    [InlineData("Failed Done", false)]
    [InlineData("killed", false)]
    public void Of_each_entry_the_goods_come_exactly_once_or_not_at_all(string till, bool isPaid)
    {
        game.Run.Step();
        byte[] fresh = game.OnDisk;
        foreach (string sku in OpenStore.Skus)
        {
            game.Start(fresh);
            ends.Clear();
            var entry = OpenStore.Find(sku);
            Profile.UpdateAll();
            if (!entry.CanBuy)
            {
                Assert.Equal("qhvd_buy_package_1", sku);
                Assert.Equal(OrderState.Failed, Buy(entry).Status);
                continue;
            }
            var (before, price, reward) = (Owned, (float)entry.Price, entry.Reward);
            Buy(entry);
            game.Run.Step();
            foreach (string word in till.Split(' '))
            {
                if (word == "late") game.Run.Play(60);
                else if (word == "killed") Kill();
                else answer(Enum.Parse<TillAnswer>(word));
                game.Run.Step();
            }
            Assert.Null(IabController.Current);
            Assert.Equal(till == "killed" ? 0 : 1, ends.Count);
            Kill();
            Assert.Equal("", (isPaid ? before.With(reward) : before).Changes(Owned));
            Assert.Equal((isPaid, isPaid ? price : 0),
                (Profile.isUserBuy, MoneyRecords.INSTANCE.GetRMBAmount("0", "9999999999999")));
            Assert.Equal(isPaid && entry.Offer?.Guns is [_, ..], Profile.Gun2Name != "");
            Assert.Equal(isPaid && entry.Goods == StoreGoods.MonthCard, !MonthCardController.CanBuyMonthCard());
        }
    }

    [Fact]
    public void The_first_pack_raises_the_energy_and_its_bonus_comes_once()
    {
        Buy(StoreEntry.Package(8));
        answer(TillAnswer.Done);
        Profile.Energy = 3;
        Assert.Equal(8, Profile.EnergyMax);
        foreach (int amount in new[] { 54_000, 36_000 })
        {
            int cash = Profile.Cash;
            Buy(Coins);
            answer(TillAnswer.Done);
            Assert.Equal(amount, Profile.Cash - cash);
        }
        game.Start();
        Assert.Equal((10, 10), (Profile.Energy, Profile.EnergyMax));
    }

    [Fact]
    public void Nothing_of_a_cancelled_order_reaches_the_next_one()
    {
        SaleControl.DebugGem(0);
        Buy(StoreEntry.GemSale(0));
        answer(TillAnswer.Cancelled);
        Buy(StoreEntry.Gold(0));
        answer(TillAnswer.Done);
        Assert.Equal(60, Profile.Gold);

        Buy(StoreEntry.Package(15));
        answer(TillAnswer.Cancelled);
        Buy(StoreEntry.Package(8));
        answer(TillAnswer.Done);
        Assert.Equal(("M629", ""), (Profile.Gun1Name, Profile.Gun2Name));
    }

    [Fact]
    public void A_second_click_is_refused_and_so_is_a_second_order_at_the_same_till()
    {
        Buy(Coins);
        Assert.Equal(OrderState.Failed, IabController.Purchase(Coins).Status);
        Assert.Equal(OrderState.Failed, Buy(Coins).Status);
        answer(TillAnswer.Cancelled);
        Assert.Equal(OrderState.Open, IabController.Purchase(Coins).Status);
        answer(TillAnswer.Cancelled);
        game.Run.Play(2.9f);
        Assert.Equal(OrderState.Failed, IabController.Purchase(Coins).Status);
        game.Run.Play(0.2f);
        Assert.Equal(OrderState.Open, IabController.Purchase(Coins).Status);
    }

    [Fact]
    public void Who_may_not_spend_so_much_gets_no_further_than_the_gate()
    {
        IabController.Gate = (sku, price, answered) => answered(sku == "qhvd_buy_gold_3" && price < 30);
        Assert.Equal(OrderState.Failed, Buy(Coins).Status);
        Assert.Null(IabController.Current);
        Assert.Equal([OrderState.Failed], ends);
    }

    [Fact]
    public void What_is_not_on_offer_is_refused_with_a_word()
    {
        Assert.Equal("store_over", StoreEntry.Package(0).Refusal);
        SaleControl.DebugWeapon(0);
        Assert.Null(StoreEntry.Package(0).Refusal);
        Profile.Grant("AK47,1;M60,1");
        Assert.Equal(["store_owned", "store_owned", "store_over", "store_over"],
            new[] { 0, 18, 9, 25 }.Select(row => StoreEntry.Package(row).Refusal));
        Buy(StoreEntry.Package(14));
        answer(TillAnswer.Done);
        Buy(StoreEntry.Package(14));
        Buy(StoreEntry.Package(15));
        answer(TillAnswer.Done);
        Buy(StoreEntry.Package(15));
        Assert.Equal([OrderState.Done, OrderState.Failed, OrderState.Done, OrderState.Failed], ends);
        Assert.Equal(WordResources.GetWord("store_bought"), Boxes.Toasts.Last().Text);
    }

    [Fact]
    public void The_demonstration_till_takes_yes_and_no()
    {
        foreach (var (click, state) in new (Action<Box>, OrderState)[] { (box => box.Accept(), OrderState.Done),
            (box => box.Leave(), OrderState.Cancelled) })
        {
            var order = IabController.Purchase(Coins);
            Assert.Equal((OrderState.Open, "¥30"), (order.Status, Boxes.Open[0].Amount));
            click(Boxes.Open[0]);
            Assert.Equal(state, order.Status);
            game.Run.Play(4);
        }
        Assert.Equal(800 + 54_000, Profile.Cash);
    }

    [Theory]
    [InlineData("{\"till\":false}", 0)]
    [InlineData("{\"haveThirdPay\":false}", 24)]
    [InlineData("{}", 40)]
    public void Nothing_offers_what_this_edition_cannot_sell(string edition, int entries)
    {
        using var run = new GameRun(("wynconfig.txt", edition));
        Profile.LoadAll();
        Constants.isTutorial = false;
        ProfileStgData.currentBlock = 1;
        var listed = StoreEntry.All.Where(entry => entry.IsListed).ToList();
        Assert.Equal(entries, listed.Count(entry => entry.Offer is not { isForceHide: true }));
        Assert.Subset(listed.ToHashSet(),
            PackageDatas.GetAvailablePackages().Select(row => StoreEntry.Package(row.packageIndex)).ToHashSet());
        for (int map = 0; map < SaleControl.SALE_NUM; map++)
        {
            SaleControl.DebugWeapon(map);
            Assert.Equal(entries == 40 || entries == 24 && map < 2, SaleControl.Offer != null);
            SaleControl.SetSale(null);
        }
        Assert.Equal(entries > 0, NewPromotion.LaunchWeaponMenuSales() != null);
    }

    [Fact]
    public void A_text_about_purchases_is_sent_twice_at_most()
    {
        var server = new ScriptedServer(_ => "500");
        using var run = server.StartGame();
        Profile.LoadAll();
        IabController.PostPurchase("a pack");
        run.Play(20);
        Assert.Equal(["a pack", "a pack"], server.Requests.Select(request => request.Body));
    }
}
