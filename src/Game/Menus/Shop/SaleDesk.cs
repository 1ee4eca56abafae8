namespace Linxi.Game;

/// <summary>
/// Opens the screen that sells an entry of the store: the pop-up of an offer, the month card, or the till for a pack of money.
/// </summary>
public static class SaleDesk
{
    /// <summary>
    /// The route to an entry of the store, or null for a pack of coins or gems, which needs no screen of its own.
    /// </summary>
    public static string? RouteTo(StoreEntry entry) => entry switch
    {
        { Goods: StoreGoods.MonthCard } => "month-card",
        { saleAmount: > 0 } => "gem-sale",
        { Goods: not StoreGoods.Package } => null,
        { Offer.dependOnFestival: true } => $"festival-offer:{entry.Index}",
        _ when SaleControl.salePackageIndex.Contains(entry.Index) => $"weapon-sale:{entry.Index}",
        _ => $"package:{entry.Index}",
    };

    /// <param name="then">Called once, when the pop-up has closed and an order made there has ended.</param>
    public static void Open(StoreEntry entry, Action? then = null)
    {
        string? route = RouteTo(entry);
        if (route == null) IabController.Purchase(entry, _ => Follow(then));
        else if (MenuScreens.Find(route) != null)
        {
            Menu.INSTANCE!.Go(route);
            if (Menu.INSTANCE.Top is SalePopup popup) popup.hideEndAction = then;
        }
        else
        {
            Toast.Show(WordResources.GetWord(entry.Refusal), 2);
            Follow(then);
        }
    }

    /// <summary>Opens the page of offers, after the given offer if there is one.</summary>
    public static void OpenBeforeShop(StoreEntry? entry)
    {
        if (entry == null) OpenShop();
        else Open(entry, OpenShop);

        static void OpenShop() => Menu.INSTANCE?.Go("shop:package");
    }

    /// <summary>Opens an offer that the player hasn't asked for, once the page is free.</summary>
    public static void Announce(StoreEntry? entry)
    {
        if (entry != null && RouteTo(entry) is { } route && MenuScreens.Find(route) != null) Menu.INSTANCE!.Announce(route);
    }

    /// <summary>Continues once the player has seen what was bought.</summary>
    internal static void Follow(Action? then)
    {
        if (then != null) Menu.INSTANCE?.AfterBoxes(then);
    }
}
