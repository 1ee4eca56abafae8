/*
 * Replaces the house adverts with samples and then opens what displays them. ShowStrip supplies a
 * single advert and brings up a message box with the sliding strip; ShowScreen supplies two and a
 * featured one, then goes to a route. Both replace the adverts before anything opens.
 */
namespace Linxi.Game;

/// <summary>The adverts that an edition may have, with the pictures that ship.</summary>
sealed class HouseAdGallery : StateGallery
{
    const string Page = "https://example.org/linxi", Banner = "advert_gatling_banner";

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["advert-strip"] = () => ShowStrip(Make("sewer")),
        ["advert-strip-banner"] = () => ShowStrip(Make("gatling", Banner)),
        ["quit-wide"] = () => ShowScreen("quit-wide"),
        ["quit-upright"] = () => ShowScreen("quit-upright"),
        ["advert-featured"] = () => ShowScreen("advert"),
        ["advert-without-page"] = () => ShowScreen("advert", page: ""),
    };

    static void ShowStrip(BannerAdSource ad)
    {
        HouseBannerAdSource.Replace([ad], featured: null);
        MessageBox.Show(MessageBox.TAG_ENERGY_IS_FULL);
        HouseSlideAd.Show();
    }

    static void ShowScreen(string route, string page = Page)
    {
        // Keeps the advert that Make built but swaps its icon for the "advert_butcher" picture.
        var featured = Make("butcher", page: page) with { Picture = Picture("advert_butcher") };
        HouseBannerAdSource.Replace([Make("butcher"), Make("gatling", Banner)], featured);
        Menu.INSTANCE!.Go(route);
    }

    static BannerAdSource Make(string name, string banner = "", string page = Page) => new(new GameAdBanner
    {
        gameName = WordResources.GetWord($"advert_{name}"),
        desc = WordResources.GetWord("game_motto"),
        packageName = name,
        marketLink = page,
        bannerLink = banner,
    })
    {
        // A banner's name is used whole, while an icon's is built from the advert's: "sewer" gives
        // "advert_sewer_icon".
        Picture = Picture(banner != "" ? banner : $"advert_{name}_icon"),
    };

    static Texture Picture(string name) => Assets.Get<Texture>($"server/img/{name}")!;
}
