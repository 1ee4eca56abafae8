namespace Linxi.Game;

/// <summary>The shop, which sells coins, gems and packages for money. "shop:gold" opens it on the gems.</summary>
[MenuScreen(1000, "shop")]
public sealed class MenuShop : MenuPopup, IConditionalScreen
{
    const float CheckSeconds = 1;

    enum Page { Cash, Gold, Package }

    public Tabs tabs;
    public CardShelf packs, offers;

    /// <summary>Tells that the first purchase raises the limit of energy.</summary>
    public SceneObject energyTipObj;

    /// <summary>The shown entries and what they grant, as a sale may begin or end meanwhile.</summary>
    List<(StoreEntry Entry, string Reward)> shown = [];
    bool isLoadSet;
    float sinceCheck;

    Page Chosen => (Page)tabs.Chosen;

    CardShelf Shelf => Chosen == Page.Package ? offers : packs;

    IEnumerable<StoreEntry> Goods => Chosen switch
    {
        Page.Cash => StoreEntry.All.Where(entry => entry is { Goods: StoreGoods.Cash, IsListed: true }),
        Page.Gold => StoreEntry.All.Where(entry => entry is { Goods: StoreGoods.Gold, IsListed: true }),
        _ => PackageDatas.GetAvailablePackages().Select(row => StoreEntry.Package(row.packageIndex)),
    };

    public static bool Answers(string detail) => IabController.IsOpen;

    public override void Show()
    {
        tabs.Choose((int)(Enum.TryParse(Detail, ignoreCase: true, out Page page) ? page : Page.Package));
        base.Show();
        Shelf.Rewind();
        FocusTab();
    }

    public override void Refresh()
    {
        packs.Owner.Active = Chosen != Page.Package;
        offers.Owner.Active = Chosen == Page.Package;
        energyTipObj.Active = Chosen != Page.Package && !Profile.isUserBuyGold;

        // The server tells which prices are reduced and which festival it is.
        isLoadSet = !NoticeController.isWebTextLoaded;
        if (isLoadSet) Shelf.list.ShowLoading();
        else SetAllItems();
    }

    public void TabChange()
    {
        Refresh();
        Shelf.Rewind();
    }

    public void TipsClick()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        MessageBox.Show(MessageBox.TAG_ENERGY_UPGRADE);
    }

    protected override void Step()
    {
        // The player's money stays lit above the veil.
        if (Menu.INSTANCE is { } menu) menu.mTopbar.Owner.Require<Panel>().Depth = menu.Top == this ? 1 : 0;
        if (isLoadSet && NoticeController.isWebTextLoaded) Refresh();
        if (TakesKeys) ReadKeys();

        sinceCheck += Time.RealDelta;
        if (isLoadSet || sinceCheck < CheckSeconds) return;
        sinceCheck = 0;
        if (!Goods.Select(WithReward).SequenceEqual(shown)) SetAllItems();
    }

    static (StoreEntry, string) WithReward(StoreEntry entry) => (entry, entry.Reward);

    void ReadKeys()
    {
        int by = (Input.WentDown(Key.E) ? 1 : 0) - (Input.WentDown(Key.Q) ? 1 : 0);
        int page = Math.Clamp(tabs.Chosen + by, 0, (int)Page.Package);
        if (page == tabs.Chosen) return;
        AudioManager.INSTANCE.Play("UI/tab");
        tabs.Choose(page);
        TabChange();
        FocusTab();
    }

    /// <summary>Focuses the tab, not a card, as the shop may open while the player presses Enter.</summary>
    void FocusTab() => Focus.Current = tabs.Buttons[tabs.Chosen];

    void SetAllItems()
    {
        List<StoreEntry> goods = [.. Goods];
        shown = [.. goods.Select(WithReward)];
        if (Chosen == Page.Package) offers.Show<MenuShopItemPackage>(goods);
        else packs.Show<MenuShopItemCommon>(goods);
    }
}
