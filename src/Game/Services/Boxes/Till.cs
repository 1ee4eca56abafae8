/*
 * Turns an order into a single box whose buttons report a TillAnswer to the caller. Order shows
 * the purchase dialog if the edition's till setting is on, and a notice otherwise. Nothing is
 * delivered here, so the caller has to act on Done.
 */
namespace Linxi.Game;

public enum TillAnswer { Done, Cancelled, Failed }

/// <summary>The payment dialog. It is a demonstration, which charges nothing and says so.</summary>
public static class Till
{
    /// <summary>Formats an amount of yuan in the player's language.</summary>
    public static string PriceText(decimal price) => WordResources.Format("store_price", price);

    /// <param name="answered">Called once.</param>
    public static void Order(string goods, decimal price, Action<TillAnswer> answered)
    {
        if (ChinaConfigure.data.till) Open(goods, price, answered);
        else Close(answered);
    }

    /// <summary>
    /// The extra "till_first" line appears as long as Profile.isUserBuy is false.
    /// </summary>
    static void Open(string goods, decimal price, Action<TillAnswer> answered) => new Box
    {
        Title = WordResources.GetWord("till"),
        Text = Profile.isUserBuy ? goods : $"{goods}\n\n{WordResources.GetWord("till_first")}",
        Picture = "icon_coins",
        Amount = PriceText(price),
        Note = WordResources.GetWord("till_note"),
        Ok = WordResources.GetWord("till_buy"),
        Cancel = WordResources.GetWord("box_cancel"),
        Accepted = () => answered(TillAnswer.Done),
        Cancelled = () => answered(TillAnswer.Cancelled),
    }.Show();

    /// <summary>
    /// With no Cancel caption, Escape falls through to Accept, so it reports Failed just as the
    /// button does.
    /// </summary>
    static void Close(Action<TillAnswer> answered) => new Box
    {
        Title = WordResources.GetWord("till_closed"),
        Text = WordResources.GetWord("till_closed_text"),
        Picture = "icon_lock",
        Ok = WordResources.GetWord("box_close"),
        Accepted = () => answered(TillAnswer.Failed),
    }.Show();
}
