namespace Linxi.Game;

/// <summary>The list of adverts from the advert server.</summary>
public sealed class AdsPackage
{
    public List<GameAdBanner> ads = [];
}

/// <summary>One advert: its texts and the addresses of its pictures. Any of them may be empty.</summary>
public sealed class GameAdBanner
{
    public string gameName = "", desc = "", packageName = "";

    /// <summary>The address that a click opens.</summary>
    public string marketLink = "";

    /// <summary>The addresses of the icon and of a wide banner, which replaces icon and texts.</summary>
    public string iconLink = "", bannerLink = "";

    /// <summary>The addresses of the full-window pictures for landscape and for portrait.</summary>
    public string featureHLink = "", featureSLink = "";
}
