/*
 * Adjusts the player's profile and then opens the gun, item or upgrade page that reflects it.
 * ShowGun sets the cash, ShowItem sets the number owned, and ShowPart grants the rifle and sets
 * the level and timer of one part. States that need more, such as a discount or skins, write it
 * before they call the helper, because the helper ends by opening the page.
 */
namespace Linxi.Game;

/// <summary>The arsenal in each state of a weapon, a part and an item.</summary>
sealed class ArsenalGallery : StateGallery
{
    const string Weapon = "AK47", Sniper = "M21";

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["gun-poor"] = () => ShowGun("HK416", coins: 100),
        ["gun-silver"] = () => ShowGun(Sniper, coins: 100),
        ["gun-owned"] = () =>
        {
            Profile.Grant($"{Weapon},1");
            (Profile.Gun1Name, Profile.Gun2Name) = ("M629", "");
            ShowGun(Weapon, coins: 9000);
        },
        ["gun-failed"] = () =>
        {
            ShowGun(Weapon, coins: 9000);
            // Comes after the page has opened, as it needs a current turntable to ask.
            MenuTurntable.Current!.Show("Nothing");
        },
        ["item-chest"] = () => ShowItem("boxsilver", owned: 3),
        ["item-unsold"] = () => ShowItem("boxgold", owned: 0),
        ["item-limited"] = () =>
        {
            Profile.isRiverCrab = true;
            ShowItem("boxcopper", owned: 2);
        },
        ["item-cheap"] = () =>
        {
            DiscountData.Current.BULLET = "0.25";
            ShowItem("bullet", owned: 0);
        },
        ["upgrade-collector"] = () =>
        {
            // Joins the guns of arrays 0 to 4 into one grant text of the form "name,1;name,1".
            Profile.Grant(string.Join(';',
                Enumerable.Range(0, 5).SelectMany(ProfileGunConfigs.GetGunArray).Select(gun => $"{gun},1")));
            Menu.INSTANCE!.Go("upgrade:M249");
        },
        ["upgrade-part"] = () => ShowPart(GunAccessType.Ammo, level: 1),
        ["upgrade-running"] = () => ShowPart(GunAccessType.Clip, level: 4, secondsAgo: 100),
        ["upgrade-ready"] = () => ShowPart(GunAccessType.Muzzle, level: 2, secondsAgo: 9999),
        ["upgrade-full"] = () =>
        {
            // The flags are added with OR, so skins already held stay.
            ProfileGunData.GetGunData(Weapon).textureState |= ProfileGunData.BodySkin | ProfileGunData.RewardSkin;
            ShowPart(GunAccessType.Barrel, level: GunLevels.MaxLevel);
        },
    };

    static void ShowGun(string gun, int coins)
    {
        Profile.Cash = coins;
        Menu.INSTANCE!.Go($"gun:{gun}");
    }

    static void ShowItem(string name, int owned)
    {
        ProfileItemConfigs.GetItemData(name)!.countSafe = owned;
        Menu.INSTANCE!.Go($"item:{name}");
    }

    /// <summary>
    /// Without secondsAgo the part's start time is cleared. Otherwise it is set that far in the
    /// past: 100 seconds for the running state, 9999 for the ready one. The part's enum value
    /// serves as the index for level, start time and click alike.
    /// </summary>
    static void ShowPart(GunAccessType part, int level, int? secondsAgo = null)
    {
        Profile.Grant($"{Weapon},1");
        var gun = ProfileGunData.GetGunData(Weapon);
        gun.levels[(int)part] = level;
        gun.upgradeStartTimeStrs[(int)part] = secondsAgo is { } seconds ? Clock.ToText(Clock.Utc.AddSeconds(-seconds)) : "";
        Menu.INSTANCE!.Go("upgrade:" + Weapon);
        ((MenuUpgrade)Menu.INSTANCE.Top!).PartClick((int)part);
    }
}
