namespace Linxi.Game;

/// <summary>The page on which items are bought, equipped, eaten or opened. "item:grenade" selects one.</summary>
[MenuScreen(101, "item", Parent = "arsenal", View = "Workbench")]
public sealed class MenuArsenalItem : StagePage
{
    public TabStrip strip;
    public Label titleLabel, numLabel, infoContentLabel, noteLabel, prePriceLabel, cutOffLabel;
    public SceneObject cutOffObj;
    public ActionButton mainButton, sideButton;

    string[] itemNames = [];
    string itemName = "";
    MenuArsenalItemBox? box;

    /// <summary>The sale whose prices are shown. The server may send another at any time.</summary>
    DiscountData sale = DiscountData.Current;

    ProfileItemData Item => ProfileItemConfigs.GetItemData(itemName)!;

    public override void Show()
    {
        box = null;
        if (Detail != "") itemName = Detail;
        base.Show();
        strip.TakeFocus();
    }

    public override void Refresh()
    {
        itemNames = [.. FestivalItems.RemoveUnPack().Select(item => item.name)];
        if (!itemNames.Contains(itemName)) itemName = itemNames[0];
        int chosen = Array.IndexOf(itemNames, itemName);
        strip.Show<MenuArsenalItemTab, string>(itemNames, chosen, static (tab, name) => tab.SetText(name));
        ShowItem();
    }

    public void ItemChange(int index)
    {
        itemName = itemNames[index];
        ShowItem();
    }

    public void EnterClick() => mainButton.Click();

    protected override void Step()
    {
        if (sale != DiscountData.Current) ShowItem();

        // The chest returns once the reward was closed, in whatever way.
        if (box is not { IsOpen: true } || Boxes.TakeKeys) return;
        box = null;
        Stage?.Show("");
        Refresh();
    }

    void ShowItem()
    {
        if (box == null) Stage?.ShowItem(itemName);
        titleLabel.Text = WordResources.GetWord(Item.desc);
        numLabel.Text = WordResources.Format("arsenal_count", Item.countSafe);
        infoContentLabel.Text = WordResources.GetWord(Item.intro);
        mainButton.Clear();
        sideButton.Clear();
        ShowUse();
        ShowPurchase();
    }

    void ShowUse()
    {
        bool isEquiped = Item.countSafe > 0 && Profile.IsEquipped(itemName);
        bool canEquip = Item.use == ItemUse.Carry && ItemDeals.CanUse(Item) && !isEquiped;
        if (canEquip) mainButton.Show("arsenal_equip", () => Equip(itemName));
        else if (Item.use != ItemUse.Carry && ItemDeals.CanUse(Item))
            mainButton.Show(Item.use == ItemUse.Eat ? "arsenal_eat" : "arsenal_open", Use);

        bool hasFreeSlot = Profile.Item1Name == "" || Profile.Item2Name == "";
        string[] notes =
        [
            WordResources.GetWord(isEquiped ? "arsenal_equiped" : canEquip && hasFreeSlot ? "arsenal_slot" : ""),
            Limit("arsenal_uses", ItemDeals.UsesLeft(Item)),
            Limit("arsenal_buys", Item.isSold ? ItemDeals.BuysLeft(Item) : null),
            WordResources.GetWord(Item.isSold ? "" : "arsenal_unsold"),
        ];
        noteLabel.Text = string.Join("\n", notes.Where(note => note != ""));
    }

    void ShowPurchase()
    {
        sale = DiscountData.Current;
        var button = mainButton.IsShown ? sideButton : mainButton;
        var price = ItemDeals.PriceOf(Item);
        if (ItemDeals.CanBuy(Item)) button.ShowPrice(price, Buy, "arsenal_buy");

        cutOffObj.Active = Item.isSold && price.Amount < Item.cost;
        cutOffObj.LocalPosition = button.Owner.LocalPosition;
        cutOffLabel.Text = Discount.Text((decimal)price.Amount / Item.cost);
        prePriceLabel.Text = WordResources.Format("arsenal_instead", new Price(MoneyType.Gold, Item.cost).Text);
    }

    static string Limit(string word, int? left) => left is { } number ? WordResources.Format(word, number) : "";

    void Buy()
    {
        var item = Item;
        if (ItemDeals.Buy(item) is { } deal)
            MessageBox.Show(MessageBox.TAG_BUY_ITEM, deal, item.name, onOk: () => BuyItemEnd(item));
    }

    static void BuyItemEnd(ProfileItemData item)
    {
        if (item.use == ItemUse.Carry && !Profile.IsEquipped(item.name)) Equip(item.name);
        if (item.use == ItemUse.Eat && Profile.Energy < Profile.EnergyMax) MessageBox.Show(MessageBox.TAG_EAT_FOOD);
    }

    static void Equip(string name) =>
        MessageBox.Show(MessageBox.TAG_EQUIP_ITEM, message: name, onOk: () => Menu.INSTANCE?.RefreshAll());

    void Use()
    {
        bool isHungry = Profile.Energy < Profile.EnergyMax;
        if (Item.use == ItemUse.Eat) MessageBox.Show(isHungry ? MessageBox.TAG_EAT_FOOD : MessageBox.TAG_ENERGY_IS_FULL);
        else if (ItemDeals.Open(Item) is not "" and var reward) ShowReward(reward);
    }

    void ShowReward(string reward)
    {
        if (Item.use == ItemUse.Open && Stage?.sway.Children.LastOrDefault() is { } chest)
        {
            box = chest.Add<MenuArsenalItemBox>();
            box.Open(Item.name, reward);

            // The strip isn't refreshed yet: its numbers would give away what is in the box.
            ShowItem();
        }
        else RewardBox.Tell(reward);
    }
}
