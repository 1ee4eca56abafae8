namespace Linxi.Game;

/// <summary>
/// An entry of the main page's banner. Its link is a web page, something that the store sells ("sku:") or a route to a screen,
/// such as "gun:AK47".
/// </summary>
public sealed class NewsData
{
    const string OfferPrefix = "sku:", GunPrefix = "gun:";

    public string TITLE = "", CONTENT = "", URL = "";

    /// <summary>The name of the picture on the server.</summary>
    public string IMG = "";

    public bool IsOffer => URL.StartsWith(OfferPrefix);

    /// <summary>The goods that the link sells; null if it leads elsewhere.</summary>
    public StoreEntry? Offer => IsOffer ? StoreEntry.Find(URL[OfferPrefix.Length..]) : null;

    /// <summary>Whether it is of use to the player now: about no weapon that he owns, and no package that he can't buy.</summary>
    public bool IsTopical =>
        IsOffer ? Offer is { Goods: not StoreGoods.Package } or { CanBuy: true }
        : !URL.StartsWith(GunPrefix) || !ProfileGunConfigs.OwnedArray.Contains(URL[GunPrefix.Length..]);
}
