namespace Linxi.Game;

/// <summary>The catalogue of weapons: their names by class, and their tiers.</summary>
public static class ProfileGunConfigs
{
    const string TablePath = "GameData/Configs/GunConfigs";
    const string AnyWeapon = "All";
    const int Classes = 5;

    static OrderedDictionary<string, (GunType Type, string Tier)>? guns;

    public static string[] SRifleArray => NamesOf(GunType.Sniper);

    public static string[] allArray => [.. Guns.Keys];

    public static string[] OwnedArray =>
        [.. Guns.Keys.Where(name => ProfileGunData.GetGunData(name).isOwned && IsAvailable(name))];

    static OrderedDictionary<string, (GunType Type, string Tier)> Guns => guns ??= Read();

    /// <summary>The available weapons of one class.</summary>
    public static string[] GetGunArray(int type) => NamesOf(type is > 0 and < Classes ? (GunType)type : GunType.Pistol);

    public static bool IsExist(string name) => Guns.ContainsKey(name);

    /// <summary>Whether a weapon is in the catalogue and its bundle ships or can be downloaded.</summary>
    public static bool IsAvailable(string name) => IsExist(name)
        && (LocalBundleConfigs.IsLocalBundle(name) || ProfileBundleConfigs.GetVersion(name.ToLowerInvariant()) > 0);

    /// <summary>
    /// The path of one of a weapon's files. They lie in a bundle of its name and begin with it: "AK47/AK47_Shoot".
    /// </summary>
    public static string AssetPath(string name, string suffix) => $"bundles/{name}/{name}_{suffix}";

    public static GunLogic GetLogicType(string name)
    {
        if (Assets.Get<TextAsset>(AssetPath(name, "Type"))?.Text.Trim() is not { Length: > 0 } text) return GunLogic.Usual;
        if (Enum.TryParse<GunLogic>(text, ignoreCase: true, out var logic)) return logic;
        Log.Error($"{AssetPath(name, "Type")}: expected one of {string.Join(", ", Enum.GetNames<GunLogic>())}, found \"{text}\"");
        return GunLogic.Usual;
    }

    public static string? GetTier(string name) => Guns.TryGetValue(name, out var gun) ? gun.Tier : null;

    /// <summary>The class of a weapon, or the class that a requirement names.</summary>
    public static GunType GetGunType(string name)
    {
        if (Guns.TryGetValue(name, out var gun)) return gun.Type;
        return name == AnyWeapon ? GunType.Rifle : ParseClass(name) ?? GunType.Error;
    }

    public static bool isWeaponType(string name) => name == AnyWeapon || ParseClass(name) != null;

    /// <summary>Whether a weapon meets a mission's requirement: a class, "All", or one weapon by name.</summary>
    public static bool isGunOK(string currentGunName, string requireGunName, out bool singleGun)
    {
        singleGun = !isWeaponType(requireGunName);
        if (singleGun) return currentGunName == requireGunName;
        if (requireGunName == AnyWeapon) return !string.IsNullOrWhiteSpace(currentGunName);
        return GetGunType(currentGunName) == ParseClass(requireGunName);
    }

    /// <summary>The localized text of a mission's weapon requirement.</summary>
    public static string GetGunString(string requireGunName) =>
        isWeaponType(requireGunName) && requireGunName != nameof(GunType.Error)
            ? WordResources.GetWord($"gun_class_{requireGunName}")
            : requireGunName;

    static GunType? ParseClass(string name) => Enum.IsDefined(typeof(GunType), name) ? Enum.Parse<GunType>(name) : null;

    static string[] NamesOf(GunType type) =>
        [.. Guns.Where(gun => gun.Value.Type == type).Select(gun => gun.Key).Where(IsAvailable)];

    /// <summary>Parses the table: a line of names for each class, then a line of tiers for each class.</summary>
    static OrderedDictionary<string, (GunType, string)> Read()
    {
        var read = new OrderedDictionary<string, (GunType, string)>();
        if (TextTable.Open(TablePath, ',') is not { } table) return read;
        for (int line = 0; line < Classes; line++)
        {
            string[] names = table.Row(line);
            string[] tiers = table.Row(line + Classes);
            if (tiers.Length < names.Length) table.Report(line + Classes, $"expected {names.Length} tiers, found {tiers.Length}");
            foreach (var (index, name) in names.Index())
            {
                bool isNew = read.TryAdd(name, ((GunType)line, tiers.ElementAtOrDefault(index) ?? ""));
                if (!isNew) table.Report(line, $"the weapon {name} is listed twice");
            }
        }
        return read;
    }
}
