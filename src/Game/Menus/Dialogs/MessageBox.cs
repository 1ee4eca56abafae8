namespace Linxi.Game;

/// <summary>The dialogs of the menu by their tags. A row of the table says what a dialog shows; its opener, what follows.</summary>
public static class MessageBox
{
    public const int TAG_NOT_ENOUGH_MONEY = 0, TAG_BUY_WEAPON = 1, TAG_EQUIP_WEAPON = 2,
        TAG_EQUIP_WEAPON_ARSENAL = 3, TAG_BUY_ITEM = 4, TAG_EQUIP_ITEM = 5, TAG_BUY_FEATURE_WEAPON = 20, TAG_EAT_FOOD = 30,
        TAG_ENERGY_IS_FULL = 31, TAG_ENERGY_IS_NOT_ENOUGH = 32, TAG_LEVEL_UP = 40, TAG_SUGGESTION = 50, TAG_BUY_WEAPON_DAILY_OFFER = 51,
        TAG_CANCEL_WEAPON_DAILY_OFFER = 52, TAG_REWARD = 100, TAG_UPGRADE_GUN_END = 120, TAG_NEW_COMER_REWARD = 130,
        TAG_RATE_LOW = 140, TAG_REFRESH_ACTIVITY = 150, TAG_REFRESH_MONEY = 151, TAG_ENERGY_UPGRADE = 160, TAG_CLEAR_CACHE = 161,
        TAG_ASSIST = 162, TAG_BIND_PHONE = 172, TAG_BUY_IN_CAP = 173, TAG_NO_ENOUGH_CAP = 174, TAG_REFRESH_CAPMENU = 175,
        TAG_PLAY_CAPMISSION = 176, TAG_OPPOVIVO_CONFIRM = 177, TAG_SIMPLE_MESSAGE = 178, TAG_ADVANCE_MESSAGE1 = 180,
        TAG_LOAD_FAILED = 181;

    const string Alarm = "Effect/error";

    /// <param name="Word">The title's key; the text's has "_text" added. They may hold {0} message, {1} count, {2} currency.</param>
    /// <param name="Cancel">The word of the second button; none on a mere notice.</param>
    /// <param name="LowestPrice">OK takes the price. One below this buys nothing. Null takes no money.</param>
    sealed record Dialog(string Word, string Picture = "", string Panel = "", string Sound = "",
        string Ok = "box_ok", string Cancel = "", int? LowestPrice = null);

    static readonly Dictionary<int, Dialog> rows = new()
    {
        [TAG_NOT_ENOUGH_MONEY] = new("dialog_short", "icon_coins", Sound: Alarm, Ok: "dialog_shop", Cancel: "box_cancel"),
        [TAG_BUY_WEAPON] = Purchase("dialog_buy_weapon", "icon_fire"),
        [TAG_EQUIP_WEAPON] = Choice("dialog_equip_weapon", "icon_swap", "Equip"),
        [TAG_EQUIP_WEAPON_ARSENAL] = Choice("dialog_equip_weapon", "icon_swap", "Equip"),
        [TAG_BUY_ITEM] = Purchase("dialog_buy_item", "icon_crate"),
        [TAG_EQUIP_ITEM] = Choice("dialog_equip_item", "icon_swap", "Equip"),
        [TAG_BUY_FEATURE_WEAPON] = Purchase("dialog_buy_weapon", "icon_fire"),
        [TAG_EAT_FOOD] = Choice("dialog_eat", "icon_energy", "Eat"),
        [TAG_ENERGY_IS_FULL] = new("dialog_energy_full", "icon_energy"),
        [TAG_ENERGY_IS_NOT_ENOUGH] = Choice("dialog_no_energy", "icon_energy", "Eat"),
        [TAG_LEVEL_UP] = new("dialog_level", "icon_star", "LevelUp", "Bg/win"),
        [TAG_SUGGESTION] = new("dialog_weak", "icon_skull", Sound: Alarm, Ok: "dialog_start", Cancel: "box_cancel"),
        [TAG_BUY_WEAPON_DAILY_OFFER] = Purchase("dialog_buy_weapon", "icon_fire"),
        [TAG_CANCEL_WEAPON_DAILY_OFFER] = new("dialog_drop_offer", "icon_clock", Cancel: "box_cancel"),
        [TAG_REWARD] = new("dialog_reward", "icon_gift", "Rewards", "Effect/medal"),
        [TAG_UPGRADE_GUN_END] = new("dialog_upgraded", "icon_gear", Cancel: "box_cancel"),
        [TAG_NEW_COMER_REWARD] = new("dialog_newcomer", "icon_gift", "Rewards", "Effect/medal"),
        [TAG_RATE_LOW] = new("dialog_rate_low", "icon_mail", Cancel: "box_cancel"),
        [TAG_REFRESH_ACTIVITY] = Purchase("dialog_refresh_activity", "icon_reload", ok: "dialog_renew"),
        [TAG_REFRESH_MONEY] = Purchase("dialog_refresh_money", "icon_reload", lowestPrice: 1, ok: "dialog_renew"),
        [TAG_ENERGY_UPGRADE] = new("dialog_energy_more", "icon_energy"),
        [TAG_CLEAR_CACHE] = new("dialog_clear", "icon_crate", Sound: Alarm, Cancel: "box_cancel"),
        [TAG_ASSIST] = new("dialog_assist", "icon_mail", Sound: Alarm, Cancel: "box_cancel"),
        [TAG_BIND_PHONE] = new("dialog_phone", "icon_lock", Sound: Alarm, Cancel: "box_cancel"),
        [TAG_BUY_IN_CAP] = Purchase("dialog_buy_item", "icon_crate", lowestPrice: 1),
        [TAG_NO_ENOUGH_CAP] = new("dialog_no_caps", "icon_coins", Sound: Alarm),
        [TAG_REFRESH_CAPMENU] = Purchase("dialog_refresh_caps", "icon_reload", lowestPrice: 1, ok: "dialog_renew"),
        [TAG_PLAY_CAPMISSION] = new("dialog_trial", "icon_aim", Cancel: "box_cancel"),
        [TAG_OPPOVIVO_CONFIRM] = new("dialog_video", "icon_play", Cancel: "box_cancel"),
        [TAG_SIMPLE_MESSAGE] = new("dialog_message", Sound: Alarm),
        [TAG_ADVANCE_MESSAGE1] = new("box_age", Ok: "box_close"),
        [TAG_LOAD_FAILED] = new("box_load_failed", "icon_skull", Sound: Alarm, Ok: "box_retry", Cancel: "box_close"),
    };

    public static IEnumerable<int> Tags => rows.Keys;

    /// <param name="count">A price, or the number that the text tells.</param>
    /// <param name="onOk">Follows an accepted OK, once the price has been paid.</param>
    public static void Show(int tag, MoneyType money = MoneyType.Gold, int count = 0, string message = "", Action? onOk = null,
        Action? onCancel = null)
    {
        var row = rows[tag];
        var price = new Price(money, count);
        object[] details = [message, count, WordResources.GetWord($"money_{money}")];

        // Without anything that would follow OK, a question is a notice.
        bool isQuestion = row.Cancel != "" && (onOk != null || row.Ok == "");
        new Box
        {
            Title = WordResources.Format(row.Word, details),
            Text = WordResources.Format(row.Word + "_text", details),
            Picture = row.Picture,
            Panel = row.Panel == "" ? "" : $"Menu/Dialogs/{row.Panel}",
            PanelDetail = row.Panel == "LevelUp" ? $"{count}" : message,
            Sound = row.Sound,
            Amount = row.LowestPrice == null ? "" : price.Text,
            Ok = WordResources.GetWord(isQuestion || row.Cancel == "" ? row.Ok : row.Cancel),
            Cancel = isQuestion ? WordResources.GetWord(row.Cancel) : "",
            Accepted = row.LowestPrice is { } lowest ? () => Buy(price, lowest, onOk) : onOk,
            Cancelled = onCancel,
        }.Show();
    }

    /// <summary>Grants a reward such as "cash,500;grenade,2", then shows it.</summary>
    public static void Reward(string reward)
    {
        Profile.Grant(reward);
        Menu.INSTANCE?.RefreshAll();
        Show(TAG_REWARD, message: reward);
    }

    /// <summary>Its panel has the buttons that accept.</summary>
    static Dialog Choice(string word, string picture, string panel) => new(word, picture, panel, Ok: "", Cancel: "box_cancel");

    static Dialog Purchase(string word, string picture, int lowestPrice = 0, string ok = "till_buy") =>
        new(word, picture, Ok: ok, Cancel: "box_cancel", LowestPrice: lowestPrice);

    static void Buy(Price price, int lowest, Action? onOk)
    {
        if (price.Amount < lowest) return;
        if (!price.Pay())
        {
            ShowShortfall(price);
            return;
        }
        onOk?.Invoke();
        Menu.INSTANCE?.RefreshAll();
    }

    static void ShowShortfall(Price price)
    {
        string way = $"shop:{price.Money}";
        Show(TAG_NOT_ENOUGH_MONEY, price.Money, price.Missing, onOk: MenuScreens.Find(way) == null ? null : () => Menu.INSTANCE?.Go(way));
    }
}
