namespace Linxi.Game;

/// <summary>One running sale.</summary>
public sealed class SaleData
{
    /// <summary>The first so many maps have sales.</summary>
    public const int Maps = 4;

    /// <summary>A date of the server's clock, in the form of <see cref="Clock.ToText"/>.</summary>
    public string startTime = "";
    public int saleIndex;

    /// <summary>0 a weapon package, 1 gems.</summary>
    public int saleType;

    /// <summary>In seconds.</summary>
    public int duration;
}
