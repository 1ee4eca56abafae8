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
        Time.Real - lastShowTime >= ShowInterval && (Guns != ("", "") || PackageDatas.festivalPackage != null);

    /// <summary>An equipped weapon to upgrade and a better one, for the lost mission. Either is empty if there is none.</summary>
    static (string Upgrade, string Better) Guns
    {
        get
        {
            // Where the weapon was lent, no other would have helped.
            if (MissionRules.LendsWeapon(GameStgLoader.missionName)) return ("", "");

            var lost = MissionBriefing.For(GameStgLoader.mapIndex, GameStgLoader.missionName);
            int power = Math.Max(lost.Gun1.Score, lost.Gun2.Score);
            string own = WeaponAdvice.Own(lost.Rules, Math.Max(lost.NeedScore, power + 1)) ?? "";
            if (own != "" && !Profile.IsEquipped(own)) return ("", own);
            int area = Math.Min(ProfileStgData.currentBlock, LastAreaWithRifle);
            return (own, WeaponAdvice.New(lost.Rules, lost.NeedScore, area) ?? "");
        }
    }

    public override void Show()
    {
        lastShowTime = Time.Real;
        base.Show();
    }

    public override void Refresh()
    {
        var guns = Guns;
        upgrade.ShowGun($"upgrade:{guns.Upgrade}", guns.Upgrade);
        buy.ShowGun($"gun:{guns.Better}", guns.Better);
        festivalObj.ShowOffer("festival-offer",
            PackageDatas.festivalPackage is { } row ? StoreEntry.Package(row.packageIndex) : null);
        cards.Arrange();
    }
}
