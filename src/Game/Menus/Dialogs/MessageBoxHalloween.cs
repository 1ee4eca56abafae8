namespace Linxi.Game;

/// <summary>Sometimes offers a weapon after a mission during a festival, to players who lack it and can pay for it.</summary>
public static class MessageBoxHalloween
{
    const string Weapon = "Ghost";
    const float ShowInterval = 300;

    static double lastShowTime = -ShowInterval;

    static bool canShow => Time.Real - lastShowTime >= ShowInterval && (CanBuy(MoneyType.Gold) || CanBuy(MoneyType.Cash));

    public static void Run()
    {
        bool isFree = MissionReturn.isFromGame && !MissionReturn.HasNews && !Constants.isTutorial;
        if (!isFree || !canShow || NoticeDatas.GetFestivalPackageNames().Count == 0) return;
        lastShowTime = Time.Real;
        MessageBox.Show(MessageBox.TAG_FESTIVAL, message: Weapon, onOk: () => Menu.INSTANCE?.Go($"gun:{Weapon}"));
    }

    static bool CanBuy(MoneyType money) => GunDeals.Buy(Weapon, money) is { Price.Missing: 0 };
}
