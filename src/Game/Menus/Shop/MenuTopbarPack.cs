namespace Linxi.Game;

/// <summary>The top bar's button for offers: the running sale with its remaining time, or else the shop.</summary>
public sealed class MenuTopbarPack : Component
{
    const float RefreshInterval = 1;

    public Label titleLabel, timeLabel;

    /// <summary>The button's texts, which are hidden in a narrow window.</summary>
    public SceneObject texts;

    float timer;

    static StoreEntry? Sale => SaleControl.IsPaused ? null : SaleControl.Offer;

    public void Click()
    {
        AudioManager.INSTANCE.Play("UI/tab");
        if (Sale is { } sale) SaleDesk.Open(sale);
        else SaleDesk.OpenBeforeShop(SaleControl.IsPaused ? NewPromotion.ShowM60PackageSales() : NewPromotion.ShowWeaponMasterSales());
    }

    protected override void Created() => Owner.Active = IabController.IsOpen;

    protected override void Started() => Refresh();

    protected override void Step()
    {
        timer += Time.RealDelta;
        if (timer < RefreshInterval) return;
        timer = 0;
        Refresh();
    }

    void Refresh()
    {
        // Until the server has told the time, the clock may not be the one by which the sale began.
        if (NoticeController.isWebTextLoaded) SaleControl.Refresh();
        var sale = Sale;
        titleLabel.Text = sale?.Title ?? WordResources.GetWord("shop_offers");
        timeLabel.Text = sale == null ? "" : SaleClock.Text(SaleControl.SecondsLeft);
        titleLabel.Owner.LocalPosition = new(0, sale == null ? 0 : -timeLabel.Owner.LocalPosition.Y, 0);
    }
}
