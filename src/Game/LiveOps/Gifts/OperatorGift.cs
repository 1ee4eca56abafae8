namespace Linxi.Game;

/// <summary>
/// Gift codes that hold no goods. Most are for operators and testers: a server answers these only if it was started for that.
/// </summary>
static class OperatorGift
{
    const int FinishesAtOnce = 200;
    const int Coins = 190_000_000, Gems = 90_000, Silver = 9_000;

    static readonly Dictionary<int, Action> acts = new()
    {
        [20] = BecomeBuyer,
        [100] = UnlockAllLevel,
        [101] = () => Profile.isUserTester = true,
        [102] = () => Profile.restoreCount = 1,
        [104] = () => Profile.isUserLoger = true,
        [105] = () => Profile.finishRightNowCount = FinishesAtOnce,
        [106] = UnlockAllLevel,
        [107] = ChangeServer,
        [108] = PhoneDataController.ShowRestore,
        [110] = GiveEverything,
    };

    public static void Use(int type)
    {
        if (!acts.TryGetValue(type, out var act)) return;
        act();
        Profile.UpdateBase();
    }

    static void BecomeBuyer()
    {
        Profile.CountPayment(raisesEnergy: true);
        Profile.Energy = Profile.EnergyMax;
    }

    /// <summary>Switches between the main server and that for testers, if the edition has one.</summary>
    static void ChangeServer()
    {
        if (ChinaConfigure.data.testServer == "") return;
        Profile.isWebServerTest = !Profile.isWebServerTest;
        Toast.Show(WordResources.GetWord(Profile.isWebServerTest ? "gift_server_test" : "gift_server"), 1);
    }

    static void GiveEverything()
    {
        Profile.UpdateCash(Coins);
        Profile.UpdateGold(Gems);
        Profile.UpdateSilver(Silver);
        UnlockAllLevel();
        BecomeBuyer();
        PhoneDataController.ShowRestore();
        Profile.isUserTester = true;
        Profile.finishRightNowCount = FinishesAtOnce;
        Toast.Show(WordResources.GetWord("gift_everything"), 2);
    }

    /// <summary>Opens every map up to its last missions. Progress beyond that is kept.</summary>
    static void UnlockAllLevel()
    {
        const int FirstMap = 20, OtherMaps = 30, Sniper = 79;
        ProfileStgData.currentBlock = Math.Max(ProfileStgData.currentBlock, Constants.MAP_NUMBER);
        for (int map = 0; map < Constants.MAP_NUMBER; map++)
        {
            Raise(map, CMissionName.MainLine, map == 0 ? FirstMap : OtherMaps);
            Raise(map, CMissionName.Boss, 1);
            Raise(map, CMissionName.WeaponLearn, 1);
        }
        for (int map = Constants.DLC_OFFSET; map < Constants.DLC_OFFSET + Constants.MAP_DLC; map++)
            Raise(map, CMissionName.MainLine, OtherMaps);
        Raise(0, CMissionName.Sniper, Sniper);
        Profile.UpdateStgAll();
        Profile.isUserBuy = true;
    }

    static void Raise(int map, CMissionName kind, int index)
    {
        var progress = ProfileStgData.GetStgData(map);
        progress.isLocked = false;
        int last = Math.Min(index, StgDataMapResource.INSTANCE.MissionLength(map, kind));
        progress.AddIndex(kind, Math.Max(last - progress.GetIndex(kind), 0));
    }
}
