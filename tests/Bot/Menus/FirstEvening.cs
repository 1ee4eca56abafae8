namespace Linxi.Bot;

/// <summary>
/// A new player's first evening: agreement, tutorial, hints, and missions until the pay buys a rifle. Its upgrade goes on while
/// the game is closed, and the next mission has the stronger weapon.
/// </summary>
sealed class FirstEvening(BotOptions options, bool hasServer = true) : MenuRun(options, hasServer)
{
    const string Rifle = "AK47";
    const int MostMissions = 12, CoinsForUpgrade = 40;

    static bool CanPay => GunDeals.PriceOf(Rifle, MoneyType.Cash) is { } price && Profile.Cash >= price.Amount + CoinsForUpgrade;

    protected override void Play()
    {
        Trial.AgreeAndEnter(Run);
        PlayMission();
        Menus.FollowHints();
        PlayMission();
        for (int missions = 2; !CanPay; missions++)
        {
            Demand(missions < MostMissions, $"{Profile.Cash} coins are too few after {missions} missions");
            StartMission();
            PlayMission();
        }
        Menus.BuyWeapon(Rifle);
        float damage = DamageInMission();

        Upgrade();
        Restart(after: TimeSpan.FromHours(1));
        Upgrade();
        Demand(GunPart.Of(Rifle).Any(part => part.Level == 1), "The upgrade wasn't there to collect");
        float stronger = DamageInMission();
        Console.WriteLine($"{Rifle}: damage {damage:0.0}, after the upgrade {stronger:0.0}");
        Demand(stronger > damage, "The upgrade did nothing");
    }

    /// <summary>Plays the next mission, and returns the damage of a shot without the mission's own factors.</summary>
    float DamageInMission()
    {
        StartMission();
        Run.Until(() => Trial.HasBegun);
        float divisor = GameWeaponController.dmgReduce * GameWeaponController.gun1Reduce;
        float damage = GameWeapon.Current!.Stats.baseDmg * divisor;
        PlayMission();
        return damage;
    }

    /// <summary>Starts the upgrade of the ammunition, or collects it.</summary>
    void Upgrade()
    {
        Menus.Open("upgrade");
        Menus.Click("ammo");
        Menus.Click("mainButton");
    }
}
