/*
 * Answers the game's requests for adverts from a list that is read once, at construction. Banners
 * sends every advert with its texts in the player's language, while FirstPage sends only the first
 * one. Both build their picture links with Picture.
 */
namespace Linxi.Server;

/// <summary>Adverts for features of this game or for other games. Their pictures come from this server.</summary>
sealed class Adverts(CalendarFolder calendar)
{
    readonly List<Advert> adverts = calendar.ReadList<Advert>("adverts.json");

    /// <summary>Whether there are adverts, followed by the settings of advert networks, which are not used.</summary>
    public string Settings() =>
        string.Join('\n', adverts.Count > 0 ? "1;0;1" : "0;0;0", "-", "none:none", "0;0", "-", "1;0;0", "-", "1;0;0;0");

    public string Banners(RequestContext context) => Json.Write(new
    {
        ads = adverts.Select(advert => new
        {
            gameName = advert.Name.For(context),
            desc = advert.Text.For(context),
            packageName = advert.Package,
            marketLink = advert.Page,
            httpLink = advert.Page,
            iconLink = Picture(context, advert.Icon),
            bannerLink = Picture(context, advert.Banner),
            featureHLink = Picture(context, advert.Wide),
            featureSLink = Picture(context, advert.Tall),
            isNeedNoti = false,
            isCleanAble = true,
            isAppearOnce = false,
        }),
    });

    /// <summary>
    /// Without adverts the reply keeps its shape, with empty links and no images.
    /// </summary>
    public string FirstPage(RequestContext context)
    {
        var first = adverts.FirstOrDefault();
        bool isPortrait = Json.Field(context.Text, "isPortrait") == "true";
        // An advert that lacks the picture for this orientation counts as having no image, though
        // its page is still sent.
        string picture = Picture(context, (isPortrait ? first?.Tall : first?.Wide) ?? "");
        return Json.Write(new
        {
            version = 1,
            numberofimages = picture == "" ? 0 : 1,
            fps = 1,
            marketlink = first?.Page ?? "",
            imagelinks = picture == "" ? [] : new[] { new { imagelink = picture } },
            realMLink = first?.Page ?? "",
            httpLink = first?.Page ?? "",
            paymentPackage = "",
            country = "",
            buildType = "DEFAULT",
            prefixLink = "",
        });
    }

    /// <summary>
    /// An empty name must stay empty: FirstPage counts its images by that, and a prefix alone would
    /// link to no picture.
    /// </summary>
    static string Picture(RequestContext context, string name) =>
        name == "" ? "" : $"{context.Origin}{StaticFiles.Pictures}{name}";
}

/// <summary>An advert with its pictures. Without a page it leads nowhere.</summary>
sealed record Advert(LocalizedText Name, LocalizedText Text, string Package, string Icon)
{
    /// <summary>
    /// These four may be left out of the file, unlike the constructor parameters, which the Strict
    /// options of CalendarFolder require.
    /// </summary>
    public string Page { get; init; } = "";
    public string Banner { get; init; } = "";
    public string Wide { get; init; } = "";
    public string Tall { get; init; } = "";
}
