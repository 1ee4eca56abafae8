namespace Linxi.Game;

/// <summary>
/// Purchases for real money. Each passes the guard against double clicks, the rules for minors and the payment, and then delivers
/// all of its goods or none. If the game closes before the payment is answered, the order is dropped and nothing was paid.
/// </summary>
public static class IabController
{
    const float SecondsBetweenOrders = 3;

    /// <summary>Asks whether the player may spend this amount. Called with the entry's name and its price.</summary>
    public static Action<string, decimal, Action<bool>> Gate = RealNameController.Buy;

    /// <summary>Requests the payment. Called with the entry's name and its price; only the first answer counts.</summary>
    public static Action<string, decimal, Action<TillAnswer>> Store = Till.Order;

    static double lastPurchaseTime = double.NegativeInfinity;

    /// <summary>Raised when an order has ended in any way, after its goods were granted.</summary>
    public static event Action<Order>? Ended;

    /// <summary>Whether this edition sells anything for money.</summary>
    public static bool IsOpen => ChinaConfigure.data.till;

    /// <summary>The order that waits for payment; null without one.</summary>
    public static Order? Current { get; private set; }

    /// <param name="ended">Called once, whatever the outcome, perhaps before this method returns.</param>
    public static Order Purchase(StoreEntry entry, Action<Order>? ended = null)
    {
        var order = new Order(entry, ended);
        bool isRepeated = Current != null || Clock.Uptime - lastPurchaseTime < SecondsBetweenOrders;
        // A closed store shows a message of its own.
        if ((isRepeated ? "store_twice" : IsOpen ? entry.Refusal : null) is { } refusal)
        {
            DebugUI.Log($"Purchase refused {entry.Sku}: {refusal}");
            Toast.Show(WordResources.GetWord(refusal), 1);
            End(order, OrderState.Failed);
            return order;
        }
        DebugUI.Log($"SendPurchase {entry.Sku}");
        lastPurchaseTime = Clock.Uptime;
        Current = order;
        Gate(entry.Sku, order.Price, isAllowed => Pay(order, isAllowed));
        return order;
    }

    /// <summary>Writes a text about purchases to the server's log. A failed attempt is repeated once.</summary>
    public static void PostPurchase(string content)
    {
        Post(failed: request =>
        {
            Log.Warning($"The purchase was not logged: {request.error}");
            Post(failed: again => Log.Warning($"The purchase was not logged again: {again.error}"));
        });

        void Post(Action<WebTextRequest> failed)
        {
            string url = WebURLUtil.Address(WebURLUtil.MAIN_SERVER, "i?k=shopping&para=", Profile.userID);
            WebTextRequestPost.Request(url, content, request => DebugUI.Log(request.text), failed).Owner.Survive();
        }
    }

    static void Pay(Order order, bool isAllowed)
    {
        if (order != Current) return;
        if (isAllowed) Store(order.Entry.Title, order.Price, answer => Answer(order, answer));
        else End(order, OrderState.Failed);
    }

    static void Answer(Order order, TillAnswer answer)
    {
        if (order.Status != OrderState.Open) return;
        if (answer == TillAnswer.Done) ConsumeEnd(order);
        End(order, answer switch
        {
            TillAnswer.Done => OrderState.Done,
            TillAnswer.Cancelled => OrderState.Cancelled,
            _ => OrderState.Failed,
        });
    }

    static void End(Order order, OrderState state)
    {
        if (Current == order) Current = null;
        order.End(state);
        Ended?.Invoke(order);
    }

    /// <summary>Delivers a paid order. All of it is saved together, at the end of this step.</summary>
    static void ConsumeEnd(Order order)
    {
        var entry = order.Entry;
        Profile.Grant(order.Reward);
        GrantedRewards.Add(order.Reward);
        Count(entry);
        if (entry.saleAmount > 0 || entry.Offer is { dependOnFestival: true }) SaleControl.SetSale(null);
        if (entry.Offer?.Guns is [var gun, ..]) Profile.TakeAlong(gun);

        MoneyRecords.Recharge(order.Price);
        SpendingLimits.AddPay(entry.Sku, order.Price);
        Profile.CountPayment(raisesEnergy: entry.Goods != StoreGoods.Package);

        int map = ProfileStgData.currentBlock;
        int mission = ProfileStgData.Id(map, ProfileStgData.GetStgData(map).mainMissionIndex);
        RecordUtil.recordEvent("DOLLAR_BUY", $"{entry.Sku};{order.Price}");
        RecordUtil.recordEvent("BUY_IN_MISSION", $"{mission},{order.Price}");
    }

    static void Count(StoreEntry entry)
    {
        var bought = PurchaseTimesData.INSTANCE;
        switch (entry.Goods)
        {
            case StoreGoods.Cash:
                bought.AddCashPurchaseTimes(entry.Index);
                break;
            case StoreGoods.Gold:
                bought.AddGoldPurchaseTimes(entry.Index);
                break;
            case StoreGoods.Package:
                bought.AddPackagePurchaseTimes(entry.Index);
                DayPurchases.BuyDayOnceBuy(entry.Index);
                break;
            default:
                MonthCardController.AddCard();
                break;
        }
    }
}
