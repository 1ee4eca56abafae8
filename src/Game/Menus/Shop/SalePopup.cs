namespace Linxi.Game;

/// <summary>
/// An offer with its picture, goods and price. Subclasses choose what they sell, and share the layout "Menu/Shop/Sale".
/// </summary>
public abstract class SalePopup : MenuPopup
{
    const int MostInRow = 4;
    const float GoodsLeft = 12, GoodsWidth = 360, GoodsHeight = 188, LargestGoods = 1.25f;

    public LatePicture picture;
    public Label badgeLabel, titleLabel, textLabel, noteLabel, originPrice, discountLabel;
    public SceneObject discountObj;
    public RewardRow reward;
    public SaleClock clock;
    public Button buyButton, closeButton;

    /// <summary>Called once, when the pop-up has closed and its order, if there was one, has ended.</summary>
    internal Action? hideEndAction;

    bool isOrdering;

    protected StoreEntry Entry { get; private set; } = null!;

    protected virtual string Title => Entry.Title;
    protected virtual string Text => WordResources.GetWord(Entry.Offer!.descript);
    protected virtual string Note =>
        Entry.Offer is { DayLimit: > 1 and var limit } ? WordResources.Format("sale_limit", limit) : "";

    /// <summary>
    /// The price before the reduction, or 0 to show none, as for a package that is neither reduced nor of a festival.
    /// </summary>
    protected virtual decimal OriginPrice =>
        Entry.Offer is { discount: "", dependOnFestival: false } ? 0 : Entry.Offer!.originPrice;

    /// <summary>The share of the price that is paid, in tenths as in the offer table.</summary>
    protected virtual string PaidTenths => Entry.Offer!.discount;

    /// <summary>The goods, as a reward string.</summary>
    protected virtual string Goods => Entry.Reward;

    protected virtual string Badge => Entry.SecondsLeft == null ? "sale_special" : "sale_limited";

    /// <summary>Whether the pop-up closes before the player pays. Otherwise it stays open if the order is cancelled.</summary>
    protected virtual bool ClosesFirst => true;

    /// <summary>The entry that a route with this detail sells, or null.</summary>
    protected abstract StoreEntry? Choose(string detail);

    public override void Show()
    {
        if (Choose(Detail) is { } entry) Entry = entry;
        base.Show();
    }

    public override void Refresh()
    {
        picture.Show(Entry.Picture);
        badgeLabel.Word = Badge;
        titleLabel.Text = Title;
        textLabel.Text = Text;
        noteLabel.Text = Note;
        originPrice.Text = OriginPrice > 0 ? Till.PriceText(OriginPrice) : "";
        discountObj.Active = PaidTenths != "";
        if (discountObj.Active) discountLabel.Text = Discount.Text(PaidTenths);
        ShowGoods();
        buyButton.Label!.Text = Till.PriceText(Entry.Price);
        clock.Show(Entry.SecondsLeft);
    }

    /// <summary>The entry of a row of the offer table, given by its number, or else of another package.</summary>
    protected static StoreEntry? Package(string row, PackageData? otherwise)
    {
        int index = int.TryParse(row, out int number) ? number : otherwise?.packageIndex ?? -1;
        return index >= 0 && index < PackageDatas.alllist.Count ? StoreEntry.Package(index) : null;
    }

    protected override void Created()
    {
        buyButton.Clicked += Buy;
        closeButton.Clicked += CloseClick;
    }

    protected override void Step()
    {
        if (!Menu.isTouchable || Boxes.TakeKeys) return;
        clock.Show(Entry.SecondsLeft);
        if (Entry.SecondsLeft <= 0) TimeEnd();
    }

    protected override void HideEnd()
    {
        base.HideEnd();
        GoOn();
    }

    /// <summary>Shows the goods in one row, or in two equal ones. A few are shown larger.</summary>
    void ShowGoods()
    {
        int count = RewardItem.Parse(Goods).Count();
        reward.list.grid.Columns = count > MostInRow ? (count + 1) / 2 : MostInRow;
        reward.Show(Goods);
        float scale = Math.Min(LargestGoods, Math.Min(GoodsWidth / reward.Size.X, GoodsHeight / reward.Size.Y));
        reward.Owner.LocalScale = new(scale, scale, 1);
        reward.AlignLeft(GoodsLeft);
    }

    void Buy()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        isOrdering = true;
        if (ClosesFirst) Menu.INSTANCE!.Close(this);
        IabController.Purchase(Entry, OrderEnd);

        // An offer may open by itself while the player presses Enter.
        if (ActionButton.IsByKey && BoxView.INSTANCE is { cancelButton: { IsRunning: true } cancel }) Focus.Current = cancel;
    }

    void TimeEnd()
    {
        Menu.INSTANCE!.Close(this);
        Menu.INSTANCE.RefreshAll();
    }

    void OrderEnd(Order order)
    {
        isOrdering = false;
        if (IsDestroyed) return;
        if (order.Status == OrderState.Done)
        {
            Menu.INSTANCE!.Close(this);
            if (order.Entry.Offer is { gunType: not "" } package) Menu.WeaponPackageBuyed(package.gunType);
        }
        if (!Owner.Active) GoOn();
    }

    void GoOn()
    {
        if (isOrdering) return;
        var then = hideEndAction;
        hideEndAction = null;
        SaleDesk.Follow(then);
    }
}
