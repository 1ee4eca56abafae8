namespace Linxi.Game;

/// <summary>
/// One purchase. It names goods and price when the player is asked; what he sees or does until he agrees changes neither.
/// </summary>
/// <param name="isOpen">Whether the goods can still be had.</param>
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
