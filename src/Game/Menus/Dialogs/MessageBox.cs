namespace Linxi.Game;

/// <summary>The dialogs of the menu by their tags. The table says what a dialog shows; its opener, what follows.</summary>
public static class MessageBox
{
    public const int TAG_NOT_ENOUGH_MONEY = 0, TAG_BUY_WEAPON = 1, TAG_EQUIP_WEAPON = 2, TAG_EQUIP_WEAPON_ARSENAL = 3,
        TAG_BUY_ITEM = 4, TAG_EQUIP_ITEM = 5, TAG_NOT_EQUIP_RIGHT = 10, TAG_BUY_FEATURE_WEAPON = 20, TAG_UPGRADE_BY_GOLD = 21,
        TAG_EAT_FOOD = 30, TAG_ENERGY_IS_FULL = 31, TAG_ENERGY_IS_NOT_ENOUGH = 32, TAG_LEVEL_UP = 40, TAG_SUGGESTION = 50,
        TAG_BUY_WEAPON_DAILY_OFFER = 51, TAG_CANCEL_WEAPON_DAILY_OFFER = 52, TAG_REWARD = 100, TAG_UNLOCK_TEXTURE = 110,
        TAG_UPGRADE_GUN_END = 120, TAG_NEW_COMER_REWARD = 130, TAG_RATE_LOW = 140, TAG_REFRESH_ACTIVITY = 150,
        TAG_REFRESH_MONEY = 151, TAG_ENERGY_UPGRADE = 160, TAG_CLEAR_CACHE = 161, TAG_ASSIST = 162,
        TAG_NOT_ENOUGH_MONEY_AND_BUY = 170, TAG_DOWNLOAD_ASSETS = 171, TAG_BIND_PHONE = 172, TAG_BUY_IN_CAP = 173,
        TAG_NO_ENOUGH_CAP = 174, TAG_REFRESH_CAPMENU = 175, TAG_PLAY_CAPMISSION = 176, TAG_OPPOVIVO_CONFIRM = 177,
        TAG_SIMPLE_MESSAGE = 178, TAG_ADVANCE_MESSAGE = 179, TAG_ADVANCE_MESSAGE1 = 180, TAG_LOAD_FAILED = 181,
        TAG_FESTIVAL = 182;

    const string Alarm = "Effect/error", MoneyPicture = "money";

    /// <param name="Word">
    /// The title's key; the text's has "_text" added. Both may hold {0} the message, {1} the count, {2} the word for the money.
    /// </param>
    /// <param name="Picture">The sprite beside the text, hidden if there is a panel.</param>
    /// <param name="Cancel">The word of the second button, or empty on a notice.</param>
    /// <param name="LowestPrice">The lowest price at which OK makes the deal, or null if the dialog sells nothing.</param>
    /// <param name="Event">The name under which the statistics record a purchase.</param>
    /// <param name="EventData">The data recorded with it; by default the name of what was bought.</param>
    sealed record Dialog(string Word, string Picture = "", string Panel = "", string Sound = "", string Ok = "box_ok",
        string Cancel = "", int? LowestPrice = null, string Event = "", Func<string, Price, object>? EventData = null);

    static readonly Dictionary<int, Dialog> rows = new()
    {
        [TAG_NOT_ENOUGH_MONEY] = new("dialog_short", MoneyPicture, Sound: Alarm, Ok: "dialog_shop", Cancel: "box_cancel"),
        [TAG_NOT_ENOUGH_MONEY_AND_BUY] =
            new("dialog_short", Panel: "NoMoney", Sound: Alarm, Ok: "till_buy", Cancel: "box_cancel"),
        [TAG_NO_ENOUGH_CAP] = new("dialog_no_caps", "gamemenu_cap", Sound: Alarm),

        [TAG_BUY_WEAPON] = Purchase("dialog_buy_weapon", "BUY_WEAPON", (gun, price) => $"{gun};{(int)price.Money}"),
        [TAG_BUY_FEATURE_WEAPON] = Purchase("dialog_buy_weapon", "BUY_FEATURE_WEAPON"),
        [TAG_BUY_WEAPON_DAILY_OFFER] = Purchase("dialog_buy_weapon", "BUY_DAILYOFFER_WEAPON"),
        [TAG_UPGRADE_BY_GOLD] = Purchase("dialog_upgrade"),
        [TAG_BUY_ITEM] = Purchase("dialog_buy_item", "BUY_ITEM"),
        [TAG_BUY_IN_CAP] = Purchase("dialog_buy_item", lowestPrice: 1),
        [TAG_REFRESH_ACTIVITY] = Renewal("dialog_refresh_activity", "ACTIVITY_REFRESH", (_, price) => price.Amount),
        [TAG_REFRESH_MONEY] = Renewal("dialog_refresh_money", lowestPrice: 1),
        [TAG_REFRESH_CAPMENU] = Renewal("dialog_refresh_caps", lowestPrice: 1),
        [TAG_CANCEL_WEAPON_DAILY_OFFER] = new("dialog_drop_offer", Panel: "Goods", Cancel: "box_cancel"),

        [TAG_EQUIP_WEAPON] = Choice("dialog_equip_weapon", "Equip"),
        [TAG_EQUIP_WEAPON_ARSENAL] = Choice("dialog_equip_weapon", "Equip"),
        [TAG_EQUIP_ITEM] = Choice("dialog_equip_item", "Equip"),
        [TAG_NOT_EQUIP_RIGHT] = new("dialog_wrong_weapon", "icon_warning", Ok: "dialog_go"),
        [TAG_UPGRADE_GUN_END] = new("dialog_upgraded", Panel: "UpgradeEnd"),
        [TAG_UNLOCK_TEXTURE] =
            new("dialog_skin", Panel: "TextureUnlocked", Sound: "Bg/win", Ok: "dialog_wear", Cancel: "box_cancel"),
        [TAG_DOWNLOAD_ASSETS] = new("dialog_download", Panel: "DownloadAssets", Ok: "dialog_download_ok", Cancel: "box_cancel"),

        [TAG_EAT_FOOD] = Choice("dialog_eat", "Eat"),
        [TAG_ENERGY_IS_NOT_ENOUGH] = Choice("dialog_no_energy", "Eat"),
        [TAG_ENERGY_IS_FULL] = new("dialog_energy_full", "icon_energy", Sound: Alarm),
        [TAG_ENERGY_UPGRADE] = new("dialog_energy_more", "icon_energy"),

        [TAG_LEVEL_UP] = new("dialog_level", Panel: "LevelUp", Sound: "Bg/win"),
        [TAG_REWARD] = new("dialog_reward", Panel: "Rewards"),
        [TAG_NEW_COMER_REWARD] = new("dialog_newcomer", Panel: "Rewards"),

        [TAG_SUGGESTION] = new("dialog_weak", Panel: "Suggestion", Sound: Alarm, Ok: "dialog_start", Cancel: "box_cancel"),
        [TAG_PLAY_CAPMISSION] = new("dialog_trial", Panel: "Goods", Ok: "dialog_play", Cancel: "box_cancel"),
        [TAG_FESTIVAL] = new("dialog_festival", Panel: "Goods", Ok: "dialog_look", Cancel: "box_close"),
        [TAG_LOAD_FAILED] = new("box_load_failed", "icon_warning", Sound: Alarm, Ok: "box_retry", Cancel: "box_close"),

        [TAG_RATE_LOW] = new("dialog_rate_low", "icon_mail", Cancel: "box_cancel"),
        [TAG_CLEAR_CACHE] = new("dialog_clear", "icon_crate", Sound: Alarm, Cancel: "box_cancel"),
        [TAG_ASSIST] = new("dialog_assist", "icon_mail", Sound: Alarm, Cancel: "box_cancel"),
        [TAG_BIND_PHONE] = new("dialog_phone", "icon_lock", Sound: Alarm, Cancel: "box_cancel"),
        [TAG_OPPOVIVO_CONFIRM] = new("dialog_video", "gamemenu_gold", Cancel: "box_cancel"),
        [TAG_SIMPLE_MESSAGE] = new("dialog_message", "icon_mail", Sound: Alarm),
        [TAG_ADVANCE_MESSAGE] = new("dialog_message", "icon_clock", Sound: Alarm),
        [TAG_ADVANCE_MESSAGE1] = new("box_age", "icon_skull", Sound: Alarm, Ok: "box_close"),
    };

    public static IEnumerable<int> Tags => rows.Keys;

    public static bool IsPurchase(int tag) => rows[tag].LowestPrice != null;

    /// <param name="count">The number in the text.</param>
    public static Box Show(int tag, MoneyType money = MoneyType.Gold, int count = 0, string message = "", Action? onOk = null,
        Action? onCancel = null) => Open(tag, new(money, count), message, onOk, onCancel);

    /// <summary>Tells of the finished upgrades of one weapon.</summary>
    public static void ShowUpgraded(IReadOnlyList<GunPart> parts) =>
        Open(TAG_UPGRADE_GUN_END, new(MoneyType.Gold, 0), "", null, null, parts);

    /// <summary>
    /// Asks whether the player accepts the deal, and makes it. Tells instead how much money is missing, if any is.
    /// </summary>
    /// <param name="message">The name of the weapon or item.</param>
    /// <param name="onOk">Called after the purchase.</param>
    public static void Show(int tag, Deal deal, string message = "", Action? onOk = null)
    {
        if (deal.Price.Missing > 0) ShowShortfall(deal.Price);
        else Open(tag, deal.Price, message, Accept, null);

        void Accept()
        {
            if (deal.Price.Amount < rows[tag].LowestPrice || !Make(deal)) return;
            var row = rows[tag];
            if (row.Event != "") RecordUtil.recordEvent(row.Event, row.EventData?.Invoke(message, deal.Price) ?? message);
            onOk?.Invoke();
        }
    }

    /// <summary>Makes a deal without asking. Tells instead how much money is missing, if any is.</summary>
    /// <param name="into">The target to which the money flies. Without one, it bursts out of its counter.</param>
    public static bool Make(Deal deal, SceneObject? into = null)
    {
        bool isMade = deal.Accept();
        if (!isMade && deal.Price.Missing > 0) ShowShortfall(deal.Price);
        if (isMade && Menu.INSTANCE is { } menu) ShowPayment(menu, deal.Price, into);
        return isMade;
    }

    /// <summary>Tells how much the player lacks, and where to get it: in the shop, or for silver and caps elsewhere.</summary>
    public static void ShowShortfall(Price price)
    {
        const string Shop = "shop:package";
        var (money, missing) = (price.Money, price.Missing);
        string hint = WordResources.GetWord($"dialog_short_{money}");
        bool isShopOpen = MenuScreens.Find(Shop) != null;
        if (money == MoneyType.Cap) Show(TAG_NO_ENOUGH_CAP, money, missing);
        else if (money == MoneyType.Silver || !isShopOpen)
            Show(TAG_NOT_ENOUGH_MONEY, money, missing, hint, onOk: isShopOpen ? () => Menu.INSTANCE?.Go(Shop) : null);
        else Show(TAG_NOT_ENOUGH_MONEY_AND_BUY, money, missing,
            onOk: () => SaleDesk.Open(MessageBoxNoMoney.PackFor(money, missing)));
    }

    static void ShowPayment(Menu menu, Price price, SceneObject? into)
    {
        menu.RefreshAll();
        if (menu.mTopbar.Counter(price.Money)?.mark.Position is not { } from) return;
        int icons = GoldBoomEffect.CountFor(price.Money, price.Amount);
        if (into == null) menu.goldEffect.Show(price.Money, icons, from);
        else menu.goldEffect.ShowTrace(price.Money, icons, from, into.Position);
    }

    static Box Open(
        int tag, Price amount, string message, Action? onOk, Action? onCancel, IReadOnlyList<GunPart>? parts = null)
    {
        var row = rows[tag];

        // A question without an action for OK becomes a notice.
        bool isQuestion = row.Cancel != "" && (onOk != null || row.Ok == "");

        string name = ProfileItemConfigs.GetItemData(message) is { } item ? WordResources.GetWord(item.desc) : message;
        object[] told = [name, $"{amount.Amount:N0}", WordResources.GetWord($"money_{amount.Money}")];

        // Some dialogs have another text for a count of 0.
        string text = WordResources.Format(row.Word + "_text_0", told);
        var box = new Box
        {
            Title = WordResources.Format(row.Word, told),
            Text = amount.Amount == 0 && text != "" ? text : WordResources.Format(row.Word + "_text", told),
            HasColors = tag == TAG_ADVANCE_MESSAGE,
            Picture = row.Picture == MoneyPicture ? amount.Icon : row.Picture,
            Panel = row.Panel == "" ? "" : $"Menu/Dialogs/{row.Panel}",
            PanelDetail = message,
            Sound = row.Sound,
            Amount = row.LowestPrice == null ? "" : amount.Text,
            Price = amount,
            Count = amount.Amount,
            Parts = parts ?? [],
            Ok = WordResources.GetWord(isQuestion || row.Cancel == "" ? row.Ok : "box_close"),
            Cancel = isQuestion ? WordResources.GetWord(row.Cancel) : "",
            HasAdvert = tag != TAG_LEVEL_UP,
            Accepted = onOk,
            Cancelled = onCancel,
        };
        box.Show();
        return box;
    }

    /// <summary>A dialog whose panel has the buttons that accept.</summary>
    static Dialog Choice(string word, string panel) => new(word, Panel: panel, Ok: "", Cancel: "box_cancel");

    static Dialog Purchase(string word, string record = "", Func<string, Price, object>? data = null, int lowestPrice = 0) =>
        new(word, Panel: "Goods", Ok: "till_buy", Cancel: "box_cancel", LowestPrice: lowestPrice, Event: record, EventData: data);

    static Dialog Renewal(string word, string record = "", Func<string, Price, object>? data = null, int lowestPrice = 0) =>
        new(word, "icon_reload", Ok: "dialog_renew", Cancel: "box_cancel", LowestPrice: lowestPrice, Event: record, EventData: data);
}
