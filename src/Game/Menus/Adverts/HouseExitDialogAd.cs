namespace Linxi.Game;

/// <summary>Asks whether to quit, beside two adverts.</summary>
public abstract class HouseExitDialogAd : MenuPopup
{
    public HouseAdItem first, second;

    /// <returns>False if there are no adverts, so that the caller asks without them.</returns>
    public static bool Open()
    {
        if (!ChinaConfigure.data.haveAdverts || HouseBannerAdSource.bannerAds.Count == 0) return false;
        Menu.INSTANCE!.Go(HouseAdGlobalSetting.isPortrait ? "quit-upright" : "quit-wide");
        return true;
    }

    public override void Refresh()
    {
        var ads = HouseBannerAdSource.bannerAds;
        Show(first, ads.ElementAtOrDefault(0));
        Show(second, ads.ElementAtOrDefault(1));
    }

    public void QuitClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        Preferences.Flush();
        RealNameController.ExitGame();
    }

    static void Show(HouseAdItem item, BannerAdSource? ad)
    {
        item.Owner.Active = ad != null;
        if (ad != null) item.Show(ad);
    }
}

/// <summary>The dialog for a landscape window.</summary>
[MenuScreen(3001, "quit-wide")]
public sealed class HouseExitDialogAdLandscape : HouseExitDialogAd;

/// <summary>The dialog for a portrait window.</summary>
[MenuScreen(3002, "quit-upright")]
public sealed class HouseExitDialogAdPortrait : HouseExitDialogAd;
