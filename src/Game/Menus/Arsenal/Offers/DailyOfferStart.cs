namespace Linxi.Game;

/// <summary>Opens the daily offer after a daily challenge.</summary>
public static class DailyOfferStart
{
    public static void Run()
    {
        bool wasChallenge = GameStgLoader.missionName == CMissionName.WeaponLearn && GameStgLoader.isCapMission != 1;
        if (MissionReturn.isFromGame && wasChallenge && MenuDailyWeaponOffer.IsDue) Menu.INSTANCE!.Announce("daily-offer");
    }
}
