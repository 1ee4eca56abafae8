namespace Linxi.Game;

/// <summary>The offer that follows the daily challenge.</summary>
public static class DailyOfferStart
{
    public static void Run()
    {
        bool wasChallenge = GameStgLoader.missionName == CMissionName.WeaponLearn && GameStgLoader.isCapMission != 1;
        if (MissionReturn.isFromGame && wasChallenge && MenuDailyWeaponOffer.IsDue) Menu.INSTANCE!.Announce("daily-offer");
    }
}
