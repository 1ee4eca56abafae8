namespace Linxi.Game;

/// <summary>The adverts that have been loaded, for the views that show them.</summary>
public static class HouseBannerAdSource
{
    static IReadOnlyList<BannerAdSource> banners = [];
    static BannerAdSource? featured;

    /// <summary>Those whose pictures are here, in the server's order.</summary>
    public static IReadOnlyList<BannerAdSource> bannerAds => IsOn ? [.. banners.Where(ad => ad.Picture != null)] : [];

    /// <summary>The one for the whole window, if its picture is here.</summary>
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
    /// <summary>Null until it is here.</summary>
    public Texture? Picture { get; set; }

    /// <summary>The picture is a wide banner, which says everything by itself.</summary>
    public bool IsBannerBar => Game.bannerLink != "";
}
