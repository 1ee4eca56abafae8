namespace Linxi.Bot;

/// <summary>
/// How the player of a career spends on weapons: he buys the next better one as soon as he can afford it, and upgrades when a
/// mission asks for more power.
/// </summary>
sealed class Armoury(MenuUser menus)
{
    // He upgrades this far beyond what a mission asks for: the maps show that the next two or three will need it.
    const int PowerAhead = 70;

    // The levels that he buys between two missions when his weapon is strong enough already.
    const int LevelsAtOnce = 2;

    // He also buys the best next level when he has at least this many times its price.
    const int TimesAffordable = 6;

    // When the fully upgraded weapon would exceed the story's needs by less than this, he saves for a better one.
    const int PowerToSpare = 130;

    // A new weapon has to become at least this much stronger than all that he owns.
    const int LeastGain = 50;

    // He is reluctant to buy anything but a rifle: prices of other classes count this much higher.
    const float OtherClasses = 1.25f;

    // The share of his money that he spends on a mission that can wait.
    const float SpareShare = 0.6f;

    // The share of his gems that he gives at most to finish an upgrade at once.
    const float GemsToHurry = 0.15f;

    /// <summary>The power of the best weapon that the story allows.</summary>
    public static int Power => AllowedBy(StoryRules).Max(ProfileGunData.GetScore);

    /// <summary>Whether there are weapons or levels that would make him stronger in the story.</summary>
    public static bool HasWishes => NextWeapon(StoryRules) != null || Power < BestOf(AllowedBy(StoryRules));

    static MissionRules StoryRules => MissionRules.Of(0, CMissionName.MainLine);

    /// <summary>
    /// How many other missions he plays before the next of the story: more of them when his weapon comes to its limits.
    /// </summary>
    public static int MissionsToSave(MissionBriefing story) =>
        story.Map >= Constants.DLC_OFFSET || NextWeapon(story.Rules) == null ? 0
        : BestOf(AllowedBy(story.Rules)) < story.NeedScore + PowerToSpare ? 2
        : 1;

    /// <summary>Buys, upgrades and equips until a weapon has the power that the mission asks for.</summary>
    /// <param name="extra">The power that he wants on top, after defeats.</param>
    /// <param name="isSpare">Whether the mission can wait.</param>
    /// <returns>False if he can't have one yet.</returns>
    public bool Arm(MissionBriefing mission, int extra, bool isSpare)
    {
        float need = mission.NeedScore;
        Collect();
        if (NextWeapon(StoryRules) is { } better) Buy(better, share: 1);
        string? next = NextWeapon(mission.Rules);
        if (next != null && BestOf(AllowedBy(mission.Rules)) < need) Buy(next, isSpare ? SpareShare : 1);
        string[] owned = AllowedBy(mission.Rules);
        bool savesForNext = next != null && extra == 0 && BestOf(owned) < need + PowerToSpare;
        GunPlan? plan;
        do
        {
            bool isArmed = owned.Any(IsStrongEnough);
            if (isArmed && savesForNext) break;
            var least = Cheapest(owned, need);
            if (!isArmed && least != null && IsNearer(next, least)) return false;
            plan = savesForNext ? least : Cheapest(owned, need + PowerAhead + extra) ?? least;
            if (plan != null) Upgrade(plan, most: isArmed && extra == 0 ? LevelsAtOnce : int.MaxValue, takesGems: next == null);
        }
        while (plan != null && !isSpare && !owned.Any(IsStrongEnough) && FinishUpgrades(plan.Gun));
        if (!isSpare && BestOf(owned) >= need + PowerToSpare) TreatHimself(owned.MaxBy(ProfileGunData.GetScore)!);
        if (owned.Where(IsStrongEnough).MaxBy(ProfileGunData.GetScore) is not { } gun) return false;
        TakeAlong(gun, isFirst: mission.Rules.Money != MoneyType.Silver);
        return true;

        bool IsStrongEnough(string gun) => ProfileGunData.GetScore(gun) >= need;
    }

    /// <summary>Whether a new level of a weapon waits to be collected.</summary>
    public static bool IsReady() =>
        ProfileGunConfigs.OwnedArray.SelectMany(GunPart.Of).Any(part => part.Status == PartStatus.Ready);

    static string[] AllowedBy(MissionRules rules) => [.. ProfileGunConfigs.OwnedArray.Where(rules.Allows)];

    static GunPlan? Cheapest(string[] guns, float power) =>
        guns.Select(gun => GunPlan.For(gun, power)).OfType<GunPlan>().MinBy(plan => plan.Cost);

    /// <summary>The cheapest weapon that can become stronger than all that he owns.</summary>
    static string? NextWeapon(MissionRules rules)
    {
        var guns = ProfileGunConfigs.allArray.Where(rules.Allows).ToLookup(gun => ProfileGunData.GetGunData(gun).isOwned);
        int best = BestOf(guns[true]);
        return guns[false].Where(gun => PriceOf(gun) != null && FullPower(gun) >= best + LeastGain)
            .MinBy(gun => PriceOf(gun)!.Value.Amount * (ProfileGunConfigs.GetGunType(gun) == GunType.Rifle ? 1 : OtherClasses));
    }

    /// <summary>The highest power that upgrades can bring to one of the weapons, or 0 without any.</summary>
    static int BestOf(IEnumerable<string> guns) => guns.Select(FullPower).DefaultIfEmpty().Max();

    static int FullPower(string gun) => ProfileGunData.GetScore(gun, GunLevels.Full);

    static Price? PriceOf(string gun) => GunDeals.PriceOf(gun, GunDeals.Coins(gun));

    /// <summary>Whether he has less to earn for a new weapon than for upgrades that he can't afford yet either.</summary>
    static bool IsNearer(string? gun, GunPlan plan) =>
        gun != null && PriceOf(gun)!.Value is { Missing: > 0 } price && plan.Cost > price.Missing
        && price with { Amount = (int)plan.Cost } is { Missing: > 0 };

    /// <summary>Buys a weapon for gems, or else for coins.</summary>
    /// <param name="share">The share of his money that he may spend.</param>
    void Buy(string gun, float share)
    {
        foreach (var money in new[] { MoneyType.Gold, GunDeals.Coins(gun) })
        {
            if (GunDeals.PriceOf(gun, money) is not { } price) continue;
            if (price with { Amount = (int)(price.Amount / share) } is not { Missing: 0 }) continue;
            menus.BuyWeapon(gun, withGems: money == MoneyType.Gold);
            return;
        }
    }

    /// <summary>Buys one level of each part, as far as the money goes.</summary>
    /// <param name="takesGems">Whether he may spend gems, as he needs none for a weapon.</param>
    void Upgrade(GunPlan plan, int most, bool takesGems)
    {
        var parts =
            plan.Parts.Distinct().Where(part => part.Status == PartStatus.Idle && MoneyFor(part) != null).Take(most).ToList();
        if (parts.Count == 0) return;
        OpenWorkbench(plan.Gun);
        foreach (var part in parts)
            if (MoneyFor(part) is { } money) Press(part, money == MoneyType.Gold ? "sideButton" : "mainButton");

        MoneyType? MoneyFor(GunPart part) =>
            part.Buy(GunDeals.Coins(part.Gun)) is { Price.Missing: 0 } ? GunDeals.Coins(part.Gun)
            : takesGems && part.Buy(MoneyType.Gold) is { Price.Missing: 0 } ? MoneyType.Gold
            : null;
    }

    /// <summary>Buys the best next level, if it is cheap for him.</summary>
    void TreatHimself(string gun)
    {
        var part = GunPlan.For(gun, FullPower(gun))!.Parts.FirstOrDefault(part => part.Status == PartStatus.Idle);
        if (part.Gun == null || part.Buy(GunDeals.Coins(gun)) is not { Price: var price }) return;
        if (price with { Amount = TimesAffordable * price.Amount } is not { Missing: 0 }) return;
        OpenWorkbench(gun);
        Press(part, "mainButton");
    }

    /// <summary>Pays gems to finish upgrades that the story waits for.</summary>
    /// <returns>False if none is running or worth its gems.</returns>
    bool FinishUpgrades(string gun)
    {
        var running = GunPart.Of(gun).Where(IsWorthIt).ToList();
        if (running.Count == 0) return false;
        OpenWorkbench(gun);
        foreach (var part in running.Where(IsWorthIt)) Press(part, "finishButton");
        return true;

        static bool IsWorthIt(GunPart part) =>
            part.Status == PartStatus.Running && part.FinishPrice <= GemsToHurry * Profile.Gold;
    }

    /// <summary>Collects the levels whose time is over.</summary>
    void Collect()
    {
        foreach (string gun in ProfileGunConfigs.OwnedArray)
        {
            var ready = GunPart.Of(gun).Where(part => part.Status == PartStatus.Ready).ToList();
            if (ready.Count == 0) continue;
            OpenWorkbench(gun);
            ready.ForEach(part => Press(part, "mainButton"));
        }
    }

    void OpenWorkbench(string gun)
    {
        menus.OpenWeapon(gun);
        menus.Click(Profile.IsEquipped(gun) ? "mainButton" : "sideButton");
    }

    void Press(GunPart part, string button)
    {
        menus.Click($"{part.Type}".ToLowerInvariant());
        menus.TryClick(button);
        if (Boxes.TakeKeys) menus.Press(Key.Escape);
    }

    void TakeAlong(string gun, bool isFirst)
    {
        if (Profile.IsEquipped(gun)) return;
        menus.OpenWeapon(gun);
        menus.Click("mainButton");
        menus.Click(isFirst ? "slot1" : "slot2");
    }
}
