namespace Linxi.Game;

/// <summary>The adverts that have been loaded, for the views that show them.</summary>
public static class HouseBannerAdSource
{
    static IReadOnlyList<BannerAdSource> banners = [];
    static BannerAdSource? featured;

    /// <summary>The banner adverts whose pictures are loaded, in the server's order.</summary>
    public static IReadOnlyList<BannerAdSource> bannerAds => IsOn ? [.. banners.Where(ad => ad.Picture != null)] : [];

    /// <summary>The full-window advert; null until its picture is loaded.</summary>
    public static BannerAdSource? featureAd => IsOn && featured?.Picture != null ? featured : null;

    static bool IsOn => HouseAdGlobalSetting.isEnableAD && HouseAdGlobalSetting.isEnableLocal;

    public static void Replace(IEnumerable<BannerAdSource> banners, BannerAdSource? featured)
    {
        HouseBannerAdSource.banners = [.. banners];
        HouseBannerAdSource.featured = featured;
    }
}

/// <summary>An advert with one of its pictures.</summary>
public sealed record BannerAdSource(GameAdBanner Game)
{
    /// <summary>The loaded picture; null before.</summary>
    public Texture? Picture { get; set; }

    /// <summary>Whether the picture is a wide banner, which needs no texts beside it.</summary>
    public bool IsBannerBar => Game.bannerLink != "";
}
