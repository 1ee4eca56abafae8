/*
 * LoadAd sends two independent requests, one for the switches and one for the list of adverts.
 * Load turns the list into at most two banners and one featured advert and hands them to
 * HouseBannerAdSource without waiting for pictures. Each picture is set later on the same object,
 * and that source leaves an advert out until then.
 */
namespace Linxi.Game;

/// <summary>
/// Loads the adverts and their pictures in the background. A failure is logged, and the other adverts are shown. The pictures are
/// cached, and downloaded again only when a cached file is damaged.
/// </summary>
public static class HouseGameAdLoader
{
    const int MostBanners = 2, MostShowings = 4;

    static string Cache => Path.Combine(DownloadCache.Folder, "houseAd");

    public static void LoadAd()
    {
        HouseAdGlobalSetting.LoadSetting();
        AdsTransport.LoadBannerAds(Load);
    }

    static void Load(AdsPackage? reply)
    {
        // Returning here leaves the adverts of an earlier load in place.
        if (reply == null)
        {
            Log.Info("can't get adInfo from server");
            return;
        }
        var games = reply.ads.OfType<GameAdBanner>().Where(game => game.packageName != ChinaConfigure.PackageName).ToList();
        var banners = games.Take(MostBanners).Select(LoadBanner).ToList();
        var featured = games.Find(IsForWindow);
        HouseBannerAdSource.Replace(banners, featured == null ? null : LoadFeatured(featured));
    }

    /// <summary>
    /// The limit is inclusive: counts 0 to 4 pass, and 5 is the first that fails.
    /// </summary>
    static bool IsForWindow(GameAdBanner game) => game.featureHLink != "" && game.featureSLink != ""
        && FeatureAdShowCountCache.GetShowCount(game.packageName) <= MostShowings;

    static BannerAdSource LoadFeatured(GameAdBanner game) => HouseAdGlobalSetting.isPortrait
        ? LoadPicture(game, game.featureSLink, Cache, game.packageName + "_PORTRAIT.jpg")
        : LoadPicture(game, game.featureHLink, Cache, game.packageName + "_LANDSCAPE.jpg");

    static BannerAdSource LoadBanner(GameAdBanner game)
    {
        string link = game.bannerLink != "" ? game.bannerLink : game.iconLink;
        // The cached file is named after what follows the last slash, so "a/b.png" gives "b.png";
        // without a slash, -1 + 1 = 0 keeps the whole link.
        return LoadPicture(game, link, Path.Combine(Cache, "icon"), link[(link.LastIndexOf('/') + 1)..]);
    }

    static BannerAdSource LoadPicture(GameAdBanner game, string link, string folder, string name)
    {
        var ad = new BannerAdSource(game);
        WebImgRequest.Request(
            link, folder, name,
            request => ad.Picture = request.texture,
            request => Log.Info($"The advert's picture {name} is missing: {request.error}")).Owner.Survive();
        return ad;
    }
}
