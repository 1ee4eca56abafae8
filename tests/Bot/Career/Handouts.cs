namespace Linxi.Bot;

/// <summary>Takes the free rewards of a day, and uses them.</summary>
sealed class Handouts(HeadlessRun run, MenuUser menus)
{
    // The code stands on the notice board.
    const string GiftCode = "LINXI";
    const int ClicksForAll = 30;

    const string Medkit = "bloodbox";
    const int MedkitsToCarry = 2;

    // The share of his gems that he pays at most for a medkit.
    const float GemsForMedkit = 0.1f;

    static readonly string[] supplies = [Medkit, "grenade"];

    /// <summary>The goods that he buys for bottle caps, the best first.</summary>
    static readonly string[] capGoods = ["gold", EnergyRecovery.BigPack, "silver", "cash", EnergyRecovery.SmallPack];

    /// <summary>Takes the rewards of a new day, after the start.</summary>
    public void TakeDaily(bool isFirstDay)
    {
        menus.LeavePopups();
        // Without a server, there are no daily rewards.
        if (!TimeData.isTimeSet) return;
        menus.Open("daily");
        run.Until(() => DailyRewardData.IsLoaded);
        if (menus.TryClick("rewardBtnObj")) run.Until(() => Boxes.TakeKeys);
        menus.LeavePopups();
        if (SlotMachine.isFirstSpin) Spin();
        if (isFirstDay) EnterCode();
        TradeCaps();
        TakeEarned();
    }

    /// <summary>Takes the rewards that the menu marks after a mission.</summary>
    public void TakeEarned()
    {
        if (DailyTasks.canReward()) TakeAll("tasks", "rewardObj");
        if (Achievements.canReward) TakeAll("achievements", "rewardButtonObj");
        if (NoticeProgressDatas.GetDataByType(NoticeType.CONSUME) is { } spending && spending.CheckNew())
            TakeAll("consume", "rewardButton");
        while (ProfileItemConfigs.BestBox is { } box) OpenBox(box);
        foreach (string item in supplies.Where(ProfileItemConfigs.IsOwned)) Carry(item);
    }

    /// <summary>Takes the milestones of the activity that is selected on the map.</summary>
    public void TakeMilestones()
    {
        menus.Open("missions");
        run.Until(() => MissionActDatas.isLoaded);
        menus.Click("checkRewardButtonObj");
        TakeAll("rewardObj");
    }

    /// <summary>Eats until a mission can begin.</summary>
    /// <returns>False without enough to eat.</returns>
    public bool Eat(int energy)
    {
        string[] packs = [EnergyRecovery.BigPack, EnergyRecovery.SmallPack];
        if (Profile.Energy >= energy) return true;
        if (!packs.Any(ProfileItemConfigs.IsOwned)) return false;
        menus.Open("energy");
        menus.Click("eat");
        while (Profile.Energy < energy && Array.Find(packs, ProfileItemConfigs.IsOwned) is { } pack)
            menus.Click(pack == EnergyRecovery.BigPack ? "item2" : "item1");
        menus.LeavePopups();
        return Profile.Energy >= energy;
    }

    /// <summary>Buys medkits for another try of a mission that was lost.</summary>
    public void BuyMedkits()
    {
        var medkit = ProfileItemConfigs.GetItemData(Medkit)!;
        while (medkit.countSafe < MedkitsToCarry && ItemDeals.PriceOf(medkit).Amount <= GemsForMedkit * Profile.Gold)
        {
            menus.OpenItem(Medkit);
            menus.Click(medkit.countSafe > 0 && !Profile.IsEquipped(Medkit) ? "sideButton" : "mainButton");
            menus.Click("okButton");
            menus.LeavePopups();
            Carry(Medkit);
        }
    }

    void TakeAll(string route, string button)
    {
        menus.Open(route);
        TakeAll(button);
    }

    void TakeAll(string button)
    {
        for (int i = 0; i < ClicksForAll; i++)
        {
            // A badge that shines has a reward.
            if (MenuUser.On(button) == null && MenuUser.On("lightObj") is { } light) menus.Click(light);
            if (!menus.TryClick(button)) break;
            while (Boxes.TakeKeys) menus.Press(Key.Escape);
        }
        menus.LeavePopups();
    }

    void Spin()
    {
        menus.Open("slots");
        menus.Click("spin");
        run.Until(() => Boxes.TakeKeys);
        menus.LeavePopups();
    }

    void EnterCode()
    {
        menus.Open("settings");
        menus.Click("gift");
        run.Until(() => Boxes.TakeKeys);
        menus.Type(GiftCode);
        run.Until(() => Menu.isTouchable);
        menus.LeavePopups();
    }

    void TradeCaps()
    {
        menus.Open("caps");
        run.Until(() => CapExchange.IsLoaded && Menu.isTouchable);
        foreach (string kind in capGoods)
            while (Offer(kind) is { } offer)
            {
                menus.Click(offer.buyButton.Owner);
                menus.Click("okButton");
                while (Boxes.TakeKeys) menus.Press(Key.Escape);
            }
        menus.LeavePopups();

        static CapExchangeUIItem? Offer(string kind) => Scene.All<CapExchangeUIItem>().Find(shown =>
            CapExchange.Slots[shown.index - 1] is { CanBuy: true, itemdata: { } goods }
            && goods.Goods.Kind == kind && goods.price <= Profile.Cap);
    }

    void OpenBox(string box)
    {
        menus.OpenItem(box);
        menus.Click("mainButton");
        run.Until(() => Boxes.TakeKeys);
        menus.LeavePopups();
    }

    void Carry(string item)
    {
        bool isFirst = !ProfileItemConfigs.IsOwned(Profile.Item1Name);
        if (Profile.IsEquipped(item) || !isFirst && ProfileItemConfigs.IsOwned(Profile.Item2Name)) return;
        menus.OpenItem(item);
        menus.Click("mainButton");
        menus.Click(isFirst ? "slot1" : "slot2");
    }
}
