namespace Linxi.Game;

// Weapons and items: inventory and loadout.
public static partial class Profile
{
    const string Gun1Key = "bca89370b046417d";

    public static string Gun1Name = FirstGun;
    public static string Gun2Name = "";
    public static string Item1Name = "";
    public static string Item2Name = "";

    public static void UpdateEqiupment() => Equipment(Writer);

    public static void LoadEquipment() => Equipment(Reader);

    /// <summary>Whether a weapon or an item is in one of the slots.</summary>
    public static bool IsEquipped(string name) =>
        name != "" && (name == Gun1Name || name == Gun2Name || name == Item1Name || name == Item2Name);

    /// <summary>Puts a weapon into the first or second slot. If it is in the other one, they change places.</summary>
    public static void EquipGun(string name, bool isFirst)
    {
        var (same, other) = isFirst ? (Gun1Name, Gun2Name) : (Gun2Name, Gun1Name);
        if (other == name) other = same;
        (Gun1Name, Gun2Name) = isFirst ? (name, other) : (other, name);
        UpdateEqiupment();
    }

    /// <summary>Equips a new weapon in a free slot, or else in place of the first one.</summary>
    public static void TakeAlong(string gun) => EquipGun(gun, isFirst: Gun1Name == "" || Gun2Name != "");

    public static void EquipItem(string name, bool isFirst)
    {
        if (isFirst) Item1Name = name;
        else Item2Name = name;
        UpdateEqiupment();
    }

    public static void UpdateGun(string name) => Gun(Writer, name, ProfileGunData.GetGunData(name));

    public static void LoadGun(string name)
    {
        var gun = new ProfileGunData();
        ProfileGunData.SetGunData(name, gun);
        if (Preferences.Get(OwnedKey(name), "").Length == 0)
        {
            UpdateGun(name);
            return;
        }
        Gun(Reader, name, gun);
        foreach (ref int level in gun.levels.AsSpan())
            level = Math.Min(level, GunLevels.MaxLevel);
    }

    public static void UpdateGunAll() => Array.ForEach(ProfileGunConfigs.allArray, UpdateGun);

    public static void LoadGunAll() => Array.ForEach(ProfileGunConfigs.allArray, LoadGun);

    public static void UpdateItem(string name) => Item(Writer, name);

    public static void LoadItem(string name) => Item(Reader, name);

    public static void UpdateItemAll() => Array.ForEach(ProfileItemConfigs.GetItemNameArray(), UpdateItem);

    public static void LoadItemAll() => Array.ForEach(ProfileItemConfigs.GetItemNameArray(), LoadItem);

    static string OwnedKey(string gunName) => SaveEntries.Key(gunName + "isOwned");

    static void Equipment(SaveEntries save)
    {
        save.Text(Gun1Key, ref Gun1Name);
        save.Text("c07c63c6257c1ad4", ref Gun2Name);
        save.Text("99fc76fd44fa1e69", ref Item1Name);
        save.Text("5e71971ca58cb433", ref Item2Name);
    }

    static void Gun(SaveEntries save, string name, ProfileGunData gun)
    {
        save.DisguisedFlag(OwnedKey(name), ref gun.isOwned, yes: "z", noPrefix: "b");
        for (int part = 0; part < GunLevels.LEVEL_NUM; part++)
        {
            save.Int(SaveEntries.Key($"{name}levels{part}"), ref gun.levels[part]);
            save.Text(SaveEntries.Key($"{name}times{part}"), ref gun.upgradeStartTimeStrs[part]);
        }
        save.PlainInt(SaveEntries.Key(name + "state"), ref gun.textureState);
        save.PlainInt(SaveEntries.Key(name + "texture"), ref gun.textureLevel);
    }

    static void Item(SaveEntries save, string name)
    {
        if (ProfileItemConfigs.GetItemData(name) is { } item) save.Int(SaveEntries.Key(name + "count"), ref item.countSafe);
    }
}
