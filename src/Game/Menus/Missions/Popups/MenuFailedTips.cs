namespace Linxi.Game;

/// <summary>Suggests three ways to get stronger after a lost mission.</summary>
[MenuScreen(1009, "failed-tips")]
public sealed class MenuFailedTips : MenuPopup
{
    const float showInterval = 600;
    const int LastAreaWithRifle = 3;

    static double lastShowTime = -showInterval;

    public Grid cards;
    public FailedTip upgrade, buy, festivalObj;

    /// <summary>Whether ten minutes have passed since it was last shown.</summary>
    public static bool canShow => Time.Real - lastShowTime >= showInterval;

    static MissionRules Lost => MissionRules.Of(GameStgLoader.mapIndex, GameStgLoader.missionName);

    /// <summary>A weapon that would have suited the lost mission better; empty without one.</summary>
    static string BetterGun
    {
        get
        {
            if (GameStgLoader.missionName == CMissionName.Sniper) return ProfileGunConfigs.SRifleArray[0];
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
        string gun = Lost.Allows(Profile.Gun1Name) || Profile.Gun2Name == "" ? Profile.Gun1Name : Profile.Gun2Name;
        upgrade.ShowGun($"upgrade:{gun}", gun);
        buy.ShowGun($"gun:{BetterGun}", BetterGun);
        festivalObj.ShowOffer("festival-offer",
            PackageDatas.festivalPackage is { } row ? StoreEntry.Package(row.packageIndex) : null);
        cards.Arrange();
    }
}
