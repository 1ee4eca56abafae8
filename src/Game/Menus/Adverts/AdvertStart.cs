using System.Collections;

namespace Linxi.Game;

/// <summary>Asks how many videos there are today. In some editions an advert follows a mission.</summary>
public sealed class AdvertStart : MenuStart
{
    const float Chance = 0.5f, SecondsToLook = 1;

    public override int Order => 90;

    public override void Run()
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
