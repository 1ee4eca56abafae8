namespace Linxi.Game;

/// <summary>The advert server's list.</summary>
public sealed class AdsPackage
{
    public List<GameAdBanner> ads = [];
}

/// <summary>What is advertised, with the addresses of its pictures. Any of them may be empty.</summary>
public sealed class GameAdBanner
{
    public string gameName = "", desc = "", packageName = "";

    /// <summary>Where a click leads.</summary>
    public string marketLink = "";

    /// <summary>A wide banner takes the place of the icon and of the texts.</summary>
    public string iconLink = "", bannerLink = "";

    /// <summary>For the whole window: one for a wide and one for an upright window.</summary>
    public string featureHLink = "", featureSLink = "";
}
