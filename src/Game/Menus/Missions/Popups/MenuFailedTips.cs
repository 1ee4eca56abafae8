namespace Linxi.Game;

/// <summary>Suggests three ways to get stronger after a lost mission.</summary>
[MenuScreen(1009, "failed-tips")]
public sealed class MenuFailedTips : MenuPopup
{
    const float ShowInterval = 600;
    const int LastAreaWithRifle = 3;

    static double lastShowTime = -ShowInterval;

    public Grid cards;
    public FailedTip upgrade, buy, festivalObj;

    /// <summary>Whether it has something to suggest, and ten minutes have passed since it was last shown.</summary>
    public static bool canShow =>
        Time.Real - lastShowTime >= ShowInterval && (!WasLent || PackageDatas.festivalPackage != null);

    /// <summary>Whether the mission lent its weapon, so that no other would have helped.</summary>
    static bool WasLent => MissionRules.LendsWeapon(GameStgLoader.missionName);

    static MissionRules Lost => MissionRules.Of(GameStgLoader.mapIndex, GameStgLoader.missionName);

    /// <summary>The next sniper rifle after the best that the player owns; empty without one.</summary>
    static string BetterSniperRifle => ProfileGunConfigs.SRifleArray.Reverse()
        .TakeWhile(static gun => !ProfileGunData.GetGunData(gun).isOwned).LastOrDefault("");

    /// <summary>A weapon that would have suited the lost mission better; empty without one.</summary>
    static string BetterGun
    {
        get
        {
            if (GameStgLoader.missionName == CMissionName.Sniper) return BetterSniperRifle;
            string rifle = SuitableRifle.For(Math.Min(ProfileStgData.currentBlock, LastAreaWithRifle)) ?? "";
            return rifle == "" || Lost.Allows(rifle) ? rifle
                : Array.Find(Lost.Weapons, gun => !ProfileGunData.GetGunData(gun).isOwned) ?? "";
        }
    }

    public override void Show()
    {
        lastShowTime = Time.Real;
        base.Show();
    }

    public override void Refresh()
    {
        string gun = WasLent ? ""
            : Lost.Allows(Profile.Gun1Name) || Profile.Gun2Name == "" ? Profile.Gun1Name
            : Profile.Gun2Name;
        string better = WasLent ? "" : BetterGun;
        upgrade.ShowGun($"upgrade:{gun}", gun);
        buy.ShowGun($"gun:{better}", better);
        festivalObj.ShowOffer("festival-offer",
            PackageDatas.festivalPackage is { } row ? StoreEntry.Package(row.packageIndex) : null);
        cards.Arrange();
    }
}
