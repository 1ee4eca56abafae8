/*
 * Puts a parsed backup document into the static profile, including weapons, items, maps and cap
 * exchange slots. FromJsonData returns an adapter only if IsComplete holds, and Import then runs
 * the steps in order. CopyMembers handles the plain fields and also serves ToJsonString in the
 * other direction. The other steps check names and positions against the game's own tables, and
 * what they can't place is skipped. Equip relies on the ownership that ImportGuns has set.
 */
using System.Text;

namespace Linxi.Game;

// Imports the document into the profile. Numbers are limited to what the game can have made.
public sealed partial class ProfileAdapter
{
    // Levels are counted up one by one, so a huge number would take long.
    const int MaxExp = 1_000_000;
    /// <summary>
    /// CapExchangeData holds the same index for an empty slot, and its itemdata is null for an
    /// index below zero.
    /// </summary>
    const int EmptySlot = -1;

    /// <summary>
    /// Empty arrays pass, while a null weapon or map record makes FromJsonData refuse the document.
    /// StgDLCDatas isn't checked here; ImportMaps skips its null records.
    /// </summary>
    bool IsComplete => GunDatas.All(gun => gun is { IsComplete: true }) && StgDatas.All(map => map != null);

    /// <summary>
    /// Replaces the player's profile by this one, in one save. The user ID stays, so the server still knows the same player.
    /// </summary>
    public void Import()
    {
        CopyMembers(new(isImport: true));
        // Has to follow CopyMembers, which passes no maximum of its own for Energy.
        Profile.Energy = Math.Min(Profile.Energy, Profile.EnergyMax);
        ImportPlayer();
        ImportMaps(StgDatas, firstMap: 0, ProfileStgData.totalBlock);
        ImportMaps(StgDLCDatas, Constants.DLC_OFFSET, ProfileStgData.totalDlc);
        // Comes after the map records, so map 0 ends up unlocked whatever they contain.
        ProfileStgData.GetStgData(0).isLocked = false;
        ImportGuns();
        ImportItems();
        // Has to follow ImportGuns, because a weapon is equipped only if isOwned is already set.
        Equip();
        ImportCapExchange();
        Profile.GetGunNumber();
        Profile.UpdateAll();
    }

    /// <summary>
    /// Both sides are passed by reference, so this one list serves import and export; the copy's
    /// isImport decides the direction.
    /// </summary>
    void CopyMembers(MemberCopy copy)
    {
        copy.Flag(ref isLanguageChanged, ref Profile.isLanguageChanged);
        copy.Flag(ref isUserNameChanged, ref Profile.isUserNameChanged);
        copy.Flag(ref isUserBuy, ref Profile.isUserBuy);
        copy.Number(ref copperOpenTimes, ref Profile.copperOpenTimes);
        copy.Number(ref silverOpenTimes, ref Profile.silverOpenTimes);
        copy.Number(ref goldOpenTimes, ref Profile.goldOpenTimes);
        copy.Number(ref Gold, ref Profile.Gold);
        copy.Number(ref Cash, ref Profile.Cash, Profile.MaxCash);
        copy.Number(ref Silver, ref Profile.Silver);
        copy.Number(ref Cap, ref Profile.Cap);
        copy.Number(ref Exp, ref Profile.Exp, MaxExp);
        copy.Number(ref Energy, ref Profile.Energy);

        copy.Number(ref killCount, ref Profile.killCount);
        copy.Number(ref headshotCount, ref Profile.headshotCount);
        copy.Number(ref trebleKillCount, ref Profile.trebleKillCount);
        copy.Number(ref quintupleKillCount, ref Profile.quintupleKillCount);
        copy.Number(ref mercilessKillCount, ref Profile.mercilessKillCount);
        copy.Number(ref sniperMissionCount, ref Profile.sniperMissionCount);
        copy.Number(ref actMissionCount, ref Profile.actMissionCount);
        copy.Number(ref noHurtMissionCount, ref Profile.noHurtMissionCount);
        copy.Number(ref pistolHeadshotCount, ref Profile.pistolHeadshotCount);
        copy.Number(ref itemUseCount, ref Profile.itemUseCount);
        copy.Number(ref specialKillCount, ref Profile.specialKillCount);
        copy.Number(ref bossKillCount, ref Profile.bossKillCount);
        copy.Number(ref useGemCount, ref Profile.useGemCount);
        copy.Number(ref useGoldCount, ref Profile.useGoldCount);
        copy.Number(ref moneyMissionCount, ref Profile.moneyMissionCount);
        // The profile's array is passed without ref, so only its elements can change, not the
        // array itself.
        copy.Numbers(ref achivRewardState, Profile.achivRewardState);

        copy.Number(ref dailyEnergyCount, ref Profile.dailyEnergyCount);
        copy.Number(ref dailyCount, ref Profile.dailyCount);
        copy.Number(ref dailyHeadshot, ref Profile.dailyHeadshot);
        copy.Number(ref dailyRewardUnlockNumber, ref Profile.dailyRewardUnlockNumber);
        copy.Numbers(ref dailyRewardState, Profile.dailyRewardState);
        copy.Numbers(ref giftcodeRewadStatus, Profile.giftcodeRewadStatus);

        copy.Flag(ref optionChecked, ref Profile.optionChecked);
        copy.Flag(ref musicEnable, ref Profile.musicEnable);
        copy.Flag(ref soundEnable, ref Profile.soundEnable);
        copy.Flag(ref notificationEnable, ref Profile.notificationEnable);

        copy.Number(ref currentBlock, ref ProfileStgData.currentBlock, ProfileStgData.totalBlock);
        copy.Number(ref sniperMissionIndex, ref ProfileStgData.sniperMissionIndex, AdapterProfileStgData.MaxIndex);
        copy.Number(ref dlcBarLevel, ref Profile.dlcBarLevel);
        copy.Number(ref dlcMapLevel, ref Profile.dlcMapLevel);
    }

    void ImportPlayer()
    {
        // Counting runes instead of chars keeps a surrogate pair whole at the cut. Control
        // characters are dropped first and don't use up the length.
        var name = userName.EnumerateRunes().Where(character => !Rune.IsControl(character)).Take(AndroidInputNameBox.LongestName);
        // A name with nothing left after trimming leaves the profile's name as it is.
        if (string.Concat(name).Trim() is { Length: > 0 } readable) Profile.userName = readable;
        if (WordResources.Languages.Contains(Language)) Profile.Language = Language;
        // Null keeps the present number, but an empty one clears it, as a document written for
        // support does.
        if (userPhoneNumber is { } number && (number == "" || PhoneDataController.IsPhoneNumber(number)))
            Profile.userPhoneNumber = number;
    }

    // Weapons that the catalogue no longer has are skipped.
    void ImportGuns()
    {
        // Weapons are matched by name, so their order is free, and those that the document doesn't
        // list aren't touched.
        foreach (var gun in GunDatas.Where(gun => ProfileGunConfigs.IsExist(gun.gunName)))
            gun.CopyTo(ProfileGunData.GetGunData(gun.gunName));
        // Gives Equip a weapon to fall back on, even if the document says that it isn't owned.
        ProfileGunData.GetGunData(Profile.FirstGun).isOwned = true;
    }

    void ImportItems()
    {
        // An entry without exactly two parts, with an unreadable or overflowing count, or with an
        // unknown name is skipped. For "grenade,4;inject", only grenade is set. If a name comes
        // twice, the last count stays.
        foreach (string item in (items ?? "").Split(';'))
            if (item.Split(',') is [var name, var count] && int.TryParse(count, out int number)
                && ProfileItemConfigs.GetItemData(name) is { } known) known.countSafe = MemberCopy.Hold(number);
    }

    /// <summary>Imports the records by their position, whatever map they name.</summary>
    static void ImportMaps(AdapterProfileStgData?[] maps, int firstMap, int count)
    {
        // Null records still take up a position, so the third record goes to firstMap + 2 even if
        // the second is null. Records beyond count are ignored.
        foreach (var (index, map) in maps.Take(count).Index())
            map?.CopyTo(ProfileStgData.GetStgData(firstMap + index));
        // Runs over the whole range, including maps without a record.
        for (int map = firstMap; map < firstMap + count; map++)
            ProfileStgData.GetStgData(map).ResetSelectedIndex();
    }

    /// <summary>Equips what the document names, if the player owns it, and nothing twice.</summary>
    void Equip()
    {
        // A missing name falls back to the present weapon, which is checked too, as the import may
        // have changed its ownership.
        Profile.Gun1Name = Gun(Gun1Name ?? Profile.Gun1Name);
        Profile.Gun2Name = Gun(Gun2Name ?? Profile.Gun2Name);
        // If both names are the same weapon, the first place keeps it and the second is emptied.
        // If both came out empty, the first place gets FirstGun.
        if (Profile.Gun2Name == Profile.Gun1Name)
            (Profile.Gun1Name, Profile.Gun2Name) = (Gun(Profile.Gun1Name, Profile.FirstGun), "");
        Profile.Item1Name = Item(Item1Name ?? Profile.Item1Name);
        Profile.Item2Name = Item(Item2Name ?? Profile.Item2Name);
        if (Profile.Item2Name == Profile.Item1Name) Profile.Item2Name = "";

        static string Gun(string name, string otherwise = "") =>
            ProfileGunConfigs.IsExist(name) && ProfileGunData.GetGunData(name).isOwned ? name : otherwise;

        // Only the catalogue is asked here; the item's count isn't read.
        static string Item(string name) => ProfileItemConfigs.GetItemData(name) == null ? "" : name;
    }

    void ImportCapExchange()
    {
        // The shorter array sets the limit, and slots beyond it stay as they are. An index of -7
        // becomes -1. Restore drops the slot's saved offer, so itemdata finds it by index once the
        // server's list is loaded.
        foreach (var (index, slot) in CapExchange.Slots.Index())
            if (index < capExchangeIndex.Length && index < capExchangeBuyCount.Length)
                slot.Restore(Math.Max(capExchangeIndex[index], EmptySlot), MemberCopy.Hold(capExchangeBuyCount[index]));
        // Stored unchecked, because CapExchange checks it on reading: text that is no number
        // counts as the earliest date, which makes the next Update redraw the slots, and a future
        // time becomes now.
        if (capExchangeLastDate != null) Preferences.Set(CapExchange.LastDateKey, capExchangeLastDate);
    }
}
