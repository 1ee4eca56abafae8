namespace Linxi.Game;

/// <summary>The discounted weapons that the arsenal features, one at a time. A loaded table is valid for an hour.</summary>
public static class FeatureWeaponDatas
{
    const string ShippedTable = "GameData/Configs/FeatureWeapons";
    const float ValidSeconds = 3600;
    const int PriorityPerMap = 10, LastMapThatCounts = 4;

    static List<FeatureWeaponData> rows = [];
    static double loadedAt = double.NegativeInfinity;

    public static bool isLoaded => Clock.Uptime - loadedAt < ValidSeconds;

    /// <summary>Replaces the table by one from a server. An invalid text changes nothing.</summary>
    public static void MapJson(string text)
    {
        if (Json.ReadOrNull<Table>(text) is not { } table)
        {
            Log.Warning("The table of featured weapons cannot be read");
            return;
        }
        rows = [.. table.WEAPON.OfType<FeatureWeaponData>().OrderBy(row => row.Priority)];
        loadedAt = Clock.Uptime;
    }

    /// <summary>
    /// The first weapon that suits the player's progress and that he doesn't own, or else the last one; null without any.
    /// </summary>
    public static FeatureWeaponData? GetFeatureWeaponData()
    {
        if (!isLoaded) MapJson(Assets.Get<TextAsset>(ShippedTable)?.Text ?? "");
        int threshold = PriorityPerMap * Math.Min(ProfileStgData.currentBlock, LastMapThatCounts);
        var offered = rows.FindAll(row => row.Priority >= threshold && row.Price != null);
        return offered.Find(row => !ProfileGunData.GetGunData(row.WEAPON_ID).isOwned) ?? offered.LastOrDefault();
    }

    sealed class Table
    {
        public List<FeatureWeaponData> WEAPON = [];
    }
}

/// <summary>A featured weapon and its discount. The values are texts, as a server sends them.</summary>
public sealed class FeatureWeaponData
{
    public string WEAPON_ID = "";

    /// <summary>The sort order, lowest first. From 10 on a weapon waits for the second map, from 20 on for the third.</summary>
    public string PRIORITY = "";

    /// <summary>The discount as a fraction: "0.15" takes off 15 percent.</summary>
    public string CUTOFF_RATE = "";

    /// <summary>The name of a picture on the server. Without one the weapon's own is shown.</summary>
    public string IMG_NAME = "";

    public int Priority => CommonTools.ParseInt(PRIORITY);

    public decimal Cut => Values.NumberOrNull(CUTOFF_RATE) is > 0 and < 1 and var cut ? (decimal)cut : 0;

    /// <summary>The discounted price in gems. A weapon without a price is not featured.</summary>
    public Price? Price => GunDeals.PriceOf(WEAPON_ID, MoneyType.Gold, Cut);
}
