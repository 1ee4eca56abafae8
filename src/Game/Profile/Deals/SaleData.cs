namespace Linxi.Game;

/// <summary>One running sale.</summary>
public sealed class SaleData
{
    /// <summary>A date of the server's clock, in the form of <see cref="Clock.ToText"/>.</summary>
    public string startTime = "";
    public int saleIndex;

    /// <summary>0 a weapon package, 1 gems.</summary>
    public int saleType;

    /// <summary>In seconds.</summary>
    public int duration;
}
