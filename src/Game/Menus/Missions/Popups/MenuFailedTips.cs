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

    /// <summary>A weapon that would have suited the lost mission better.</summary>
    static string BetterGun => GameStgLoader.missionName == CMissionName.Sniper
        ? ProfileGunConfigs.SRifleArray[0]
        : SuitableRifle.For(Math.Min(ProfileStgData.currentBlock, LastAreaWithRifle)) ?? "";

    public override void Show()
    {
        lastShowTime = Time.Real;
        base.Show();
    }

    public override void Refresh()
    {
        var rules = MissionRules.Of(GameStgLoader.mapIndex, GameStgLoader.missionName);
        string gun = rules.Allows(Profile.Gun1Name) || Profile.Gun2Name == "" ? Profile.Gun1Name : Profile.Gun2Name;
        upgrade.ShowGun($"upgrade:{gun}", gun);
        buy.ShowGun($"gun:{BetterGun}", BetterGun);
        festivalObj.ShowOffer("festival-offer",
            PackageDatas.festivalPackage is { } row ? StoreEntry.Package(row.packageIndex) : null);
        cards.Arrange();
    }
}
