namespace Linxi.Game;

/// <summary>Asks before the game ends, and shows two adverts meanwhile.</summary>
public abstract class HouseExitDialogAd : MenuPopup
{
    public HouseAdItem first, second;

    /// <returns>False when there is nothing to show, so that the plain question has to do.</returns>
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

/// <summary>For a wide window.</summary>
[MenuScreen(3001, "quit-wide")]
public sealed class HouseExitDialogAdLandscape : HouseExitDialogAd;

/// <summary>For an upright window.</summary>
[MenuScreen(3002, "quit-upright")]
public sealed class HouseExitDialogAdPortrait : HouseExitDialogAd;
