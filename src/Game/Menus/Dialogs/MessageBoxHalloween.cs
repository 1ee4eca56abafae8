namespace Linxi.Game;

/// <summary>In a festival, a weapon is offered now and then after a mission to those who lack it and can pay for it.</summary>
public sealed class MessageBoxHalloween : MenuStart
{
    const string Weapon = "Ghost";
    const float showInterval = 300;

    static double lastShowTime = -showInterval;

    // While it is still known what else there is to tell.
    public override int Order => 25;

    static bool canShow => Time.Real - lastShowTime >= showInterval && (CanBuy(MoneyType.Gold) || CanBuy(MoneyType.Cash));

    public override void Run()
    {
        bool isFree = MissionReturn.isFromGame && !MissionReturn.HasNews && !Constants.isTutorial;
        if (!isFree || !canShow || NoticeDatas.GetFestivalPackageNames().Count == 0) return;
        lastShowTime = Time.Real;
        MessageBox.Show(MessageBox.TAG_FESTIVAL, message: Weapon, onOk: () => Menu.INSTANCE?.Go($"gun:{Weapon}"));
    }

    static bool CanBuy(MoneyType money) => GunDeals.Buy(Weapon, money) is { Price.Missing: 0 };
}
