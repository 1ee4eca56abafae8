namespace Linxi.Game;

/// <summary>A pack of coins or gems, and the bonus that is added to it now.</summary>
public sealed class MenuShopItemCommon : MenuShopItem
{
    const int LastSeconds = 2 * 24 * 3600;

    public Label addLabel, infoLabel;

    /// <summary>Whether the card counts down two days from the start of the sale in the profile.</summary>
    public bool isOnSale { get; set; }

    protected override string Ribbon => Percent > 0 ? $"+{Percent}%" : "";

    protected override int? SecondsLeft =>
        isOnSale ? Math.Max(LastSeconds - (int)(Clock.Utc - Profile.gem_start_time).TotalSeconds, 0) : null;

    CurrencyType Type => Entry.Goods == StoreGoods.Cash ? CurrencyType.Gold : CurrencyType.Gem;

    int Percent => CurrencyDatas.GetPurchaseDiscount(Type, Entry.Index);

    public override void Show(StoreEntry entry)
    {
        isOnSale = false;
        base.Show(entry);
        int amount = CurrencyDatas.Packs(Type)[entry.Index].amount;
        int extra = CurrencyDatas.GetCurrencyAmount(Type, entry.Index, add: 0) - amount;
        bool isFirst = CurrencyDatas.GetFirstPurchaseDiscount(Type, entry.Index) > 0;
        nameLabel.Text = $"{amount:N0}";
        addLabel.Text = extra > 0 ? $"+{extra:N0}" : "";
        infoLabel.Word = extra == 0 ? "" : isFirst ? "shop_first" : "shop_sale";
    }
}
