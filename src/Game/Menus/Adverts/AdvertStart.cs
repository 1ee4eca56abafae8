using System.Collections;

namespace Linxi.Game;

/// <summary>Loads the number of today's reward videos, and sometimes shows an advert after a mission.</summary>
public static class AdvertStart
{
    const float Chance = 0.5f, SecondsToLook = 1;

    public static void Run()
    {
        VideoController.LoadConfig();
        if (MissionReturn.isFromGame && AdController.IsWelcome && Rng.Cosmetic.Value > Chance)
            Menu.INSTANCE!.StartCoroutine(ShowLater());
    }

    static IEnumerator ShowLater()
    {
        yield return Wait.Seconds(SecondsToLook);
        AdController.ShowInterstitial();
    }
}
