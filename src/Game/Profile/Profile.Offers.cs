namespace Linxi.Game;

// Live-ops state: gift codes, timed offers, the running sale, the last notices.
public static partial class Profile
{
    const string SaleRecord = "ProfileSaleData";

    /// <summary>The state of gift type t is entry t + <see cref="Constants.GIFTCODE_OFFSET"/>.</summary>
    public static readonly int[] giftcodeRewadStatus = new int[256];
    public static DateTime package_start_time, gem_start_time;

    /// <summary>The running sale; null without one.</summary>
    public static SaleData? sale;

    /// <summary>The start of the running sale, by the server's clock.</summary>
    public static DateTime saleStartTime;

    /// <summary>The last sale shown for each map: 0 none, 1 the weapon package, 2 the gems.</summary>
    public static readonly int[] saleShowStatus = new int[SaleData.Maps];

    static string NoticeKey => SaveEntries.Key("WebNoticeData");

    public static void UpdateGiftCode() => GiftCodes(Writer);

    public static void LoadGiftCode() => GiftCodes(Reader);

    public static void UpdatePack() => Pack(Writer);

    /// <summary>An offer without a valid start time starts now. That is saved, or it would never expire.</summary>
    public static void LoadPack()
    {
        package_start_time = gem_start_time = Clock.Utc;
        Pack(Reader);
        UpdatePack();
    }

    public static void SetSaleData()
    {
        SaleStatus(Writer);
        if (sale != null) StoredRecord.Save(SaleRecord, sale);
        else SaveEntries.WriteText(SaveEntries.Key(SaleRecord), "");
    }

    public static void LoadSaleData()
    {
        SaleStatus(Reader);
        var stored = StoredRecord.Read<SaleData>(SaleRecord);
        sale = stored is { saleIndex: >= 0 and < SaleData.Maps } ? stored : null;
        // A time in the future becomes now.
        saleStartTime = Clock.TryParse(stored?.startTime, out var start) ? start : DateTime.MaxValue;
    }

    public static void SetNoticeData(string text) => SaveEntries.WriteText(NoticeKey, text);

    /// <summary>The notices that the server sent last, as the JSON text it wrote.</summary>
    public static string LoadNoticeData() => SaveEntries.ReadText(NoticeKey);

    static void GiftCodes(SaveEntries save) => save.Ints("06d047a378e9eb09", giftcodeRewadStatus);

    static void SaleStatus(SaveEntries save) => save.Ints(SaveEntries.Key("ProfileSaleStatus"), saleShowStatus);

    static void Pack(SaveEntries save)
    {
        save.Date("b4048ab5757dc5ea", ref package_start_time);
        save.Date("4575b316286a3fbd", ref gem_start_time);
    }

    static void LogGiftStates()
    {
        var used = giftcodeRewadStatus.Index().Where(gift => gift.Item > 0);
        DebugUI.Log("GiftState:" + string.Concat(used.Select(gift => $"{gift.Index - Constants.GIFTCODE_OFFSET}:{gift.Item},")));
    }
}
