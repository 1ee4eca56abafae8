namespace Linxi.Game;

/// <summary>The offer of gems in the running sale: twice as many for their price.</summary>
[MenuScreen(1011, "gem-sale")]
public sealed class MenuGemSales : SalePopup, IConditionalScreen
{
    protected override string Title => WordResources.GetWord("sale_gems");
    protected override string Text => WordResources.GetWord("sale_gems_text");
    protected override decimal OriginPrice => 2 * Entry.Price;
    protected override string PaidTenths => "5";
    protected override bool ClosesFirst => false;

    /// <summary>The gems that are paid for, and as many again.</summary>
    protected override string Goods => $"gold,{Amount};gold,{Amount}";

    int Amount => CurrencyDatas.gemist[Entry.Index].amount;

    public static bool Answers(string detail) => SaleControl.Offer is { Goods: StoreGoods.Gold };

    protected override StoreEntry? Choose(string detail) => SaleControl.Offer;
}
