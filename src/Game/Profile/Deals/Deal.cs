namespace Linxi.Game;

/// <summary>
/// One purchase. Goods and price are fixed when the player is asked; nothing that happens until he agrees changes them.
/// </summary>
/// <param name="isOpen">Whether the goods are still for sale.</param>
public sealed class Deal(Price price, Func<bool> isOpen, Action deliver)
{
    public Price Price => price;

    /// <summary>Checks, pays and delivers in one step.</summary>
    /// <returns>False if nothing was bought, and nothing paid.</returns>
    public bool Accept()
    {
        if (!isOpen() || !price.Pay()) return false;
        deliver();
        return true;
    }
}
