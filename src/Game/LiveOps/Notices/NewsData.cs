namespace Linxi.Game;

/// <summary>
/// An entry of the main page's banner. Its link is a web page, something that the store sells ("sku:") or a route to a screen,
/// such as "gun:AK47".
/// </summary>
public sealed class NewsData
{
    const string OfferPrefix = "sku:";

    public string TITLE = "", CONTENT = "", URL = "";

    /// <summary>The name of the picture on the server.</summary>
    public string IMG = "";

    public bool IsOffer => URL.StartsWith(OfferPrefix);

    /// <summary>The goods that the link sells; null if it leads elsewhere.</summary>
    public StoreEntry? Offer => IsOffer ? StoreEntry.Find(URL[OfferPrefix.Length..]) : null;

    /// <summary>Whether the player can use the entry now: it doesn't offer a package that he can't buy.</summary>
    public bool IsTopical => !IsOffer || Offer is { Goods: not StoreGoods.Package } or { CanBuy: true };
}
