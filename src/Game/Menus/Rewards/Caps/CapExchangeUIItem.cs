namespace Linxi.Game;

/// <summary>A slot on the trader's shelf.</summary>
public sealed class CapExchangeUIItem : Component
{
    const int LeastCut = 6, MostCut = 9;

    public Claimable tile;
    public MenuMissionActRewardItem goods;
    public SceneObject cutoffBg;
    public Label itemName, remainCount, cutoff;
    public Button buyButton;

    /// <summary>The number of the slot, from 1 to 6.</summary>
    public int index = 1;

    CapExchangeData Slot => CapExchange.Slots[index - 1];

    /// <summary>Shows the slot's offer. A slot without one, or with unknown goods, is hidden.</summary>
    public void Refresh()
    {
        Owner.Active = Slot.itemdata is { } offer && goods.SetReward(offer.Goods.Kind, offer.Goods.Info);
        if (!Owner.Active) return;
        var shown = Slot.itemdata!;
        itemName.Text = MenuMissionActRewardItem.NameOf(shown.Goods);
        goods.infoLabel.Text = shown.Goods.IsSkin ? "" : $"x{shown.Goods.Amount:N0}";
        remainCount.Text = WordResources.Format("caps_left", Slot.valueRemain);
        cutoffBg.Active = shown.cutoff is >= LeastCut and <= MostCut;
        cutoff.Text = Discount.Text($"{shown.cutoff}");
        buyButton.Label!.Text = new Price(MoneyType.Cap, shown.price).Text;
        buyButton.Owner.Active = Slot.CanBuy;
        tile.Show(Slot.CanBuy ? RewardState.Ready : RewardState.Taken);
    }

    public void BuyItem()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        if (!Slot.CanBuy || Slot.Buy() is not { } deal) Toast.Show(WordResources.GetWord("caps_limit"), 1);
        else MessageBox.Show(MessageBox.TAG_BUY_IN_CAP, deal, Slot.itemdata!.rewardString, BuyItemEnd);
    }

    /// <summary>Stamps a slot that is sold out. The payment has refreshed everything else.</summary>
    void BuyItemEnd()
    {
        if (!Slot.CanBuy) tile.Take();
    }
}
