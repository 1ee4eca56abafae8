namespace Linxi.Game;

/// <summary>Adverts that appear unasked. Only some editions have them, and the platform chooses their content.</summary>
public static class AdController
{
    const int LastQuietMission = 3;

    /// <summary>Whether to show adverts: only to players who know the game and have never bought anything.</summary>
    public static bool IsWelcome => ChinaConfigure.data.haveAdverts
        && !Profile.isUserBuy && ProfileStgData.GetStgData(0).mainMissionIndex > LastQuietMission;

    /// <summary>Shows a banner below a dialog.</summary>
    public static void ShowBanner()
    {
        if (IsWelcome) ActivityMessage.SendClickRequest("SHOW_BANNER");
    }

    public static void HideBanner()
    {
        if (ChinaConfigure.data.haveAdverts) ActivityMessage.SendClickRequest("HIDE_BANNER");
    }

    /// <summary>Shows an interstitial advert, unless the last one was only minutes ago.</summary>
    public static void ShowInterstitial()
    {
        if (!TimeData.isTimeSet || VideoController.videoConfig is not { } limits) return;
        var now = TimeData.ApplicationNowTime;
        if (now - Profile.lastWatchSplashTime <= TimeSpan.FromMinutes(limits.splash)) return;
        Profile.lastWatchSplashTime = now;
        ActivityMessage.SendClickRequest("SHOW_INTERSTITIAL");
    }
}
