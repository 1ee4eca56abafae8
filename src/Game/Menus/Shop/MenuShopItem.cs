namespace Linxi.Game;

/// <summary>A card of the shop. Subclasses fill in the details of their goods.</summary>
public abstract class MenuShopItem : Component
{
    public LatePicture picture;
    public Label nameLabel, descLabel, priceLabel;

    /// <summary>The ribbon across the card's corner.</summary>
    public SceneObject addObj;
    public SaleClock clock;

    protected StoreEntry Entry { get; private set; } = null!;

    /// <summary>The text on the ribbon, which is hidden if it is empty.</summary>
    protected abstract string Ribbon { get; }

    protected virtual int? SecondsLeft => Entry.SecondsLeft;

    public virtual void Show(StoreEntry entry)
    {
        Entry = entry;
        picture.Show(entry.Picture);
        priceLabel.Text = Till.PriceText(entry.Price);
        descLabel.Text = Ribbon;
        addObj.Active = Ribbon != "";
        clock.Show(SecondsLeft);
    }

    public void Click()
    {
        AudioManager.INSTANCE.Play("UI/tab");
        SaleDesk.Open(Entry);
    }

    protected override void Step() => clock.Show(SecondsLeft);
}
