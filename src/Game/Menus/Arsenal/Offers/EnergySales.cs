/*
 * Prices a button for each pack; a click closes this pop-up and hands the deal to a message box,
 * whose OK leads to BuyEneryEnd.
 */
namespace Linxi.Game;

/// <summary>Sells the two energy packs for gems. A bought pack can be eaten at once.</summary>
[MenuScreen(2109, "energy-offer")]
public sealed class EnergySales : MenuPopup
{
    public ActionButton smallButton, bigButton;

    public override void Refresh()
    {
        ShowPack(smallButton, EnergyRecovery.SmallPack);
        ShowPack(bigButton, EnergyRecovery.BigPack);
    }

    static void BuyEneryEnd()
    {
        // With full energy there is no question about eating.
        if (Profile.Energy < Profile.EnergyMax) MessageBox.Show(MessageBox.TAG_EAT_FOOD);
    }

    void ShowPack(ActionButton button, string pack)
    {
        if (ProfileItemConfigs.GetItemData(pack) is { } item) button.ShowPrice(ItemDeals.PriceOf(item), () => Buy(item));
    }

    void Buy(ProfileItemData item)
    {
        Menu.INSTANCE!.Close(this);
        // Without a deal, nothing follows the closing.
        if (ItemDeals.Buy(item) is { } deal) MessageBox.Show(MessageBox.TAG_BUY_ITEM, deal, item.name, onOk: BuyEneryEnd);
    }
}
