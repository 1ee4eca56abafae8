namespace Linxi.Game;

/// <summary>One running sale.</summary>
public sealed class SaleData
{
    /// <summary>The number of maps that have sales, counted from the first.</summary>
    public const int Maps = 4;

    /// <summary>The start by the server's clock, in the form of <see cref="Clock.ToText"/>.</summary>
    public string startTime = "";
    public int saleIndex;

    /// <summary>The goods on sale: 0 for a weapon package, 1 for gems.</summary>
    public int saleType;

    /// <summary>The length of the sale in seconds.</summary>
    public int duration;
}
