namespace Linxi.Bot;

/// <summary>How far the monkey came.</summary>
public sealed class MonkeyReport
{
    /// <summary>The classes of the screens that were open.</summary>
    public HashSet<string> Screens { get; } = [];

    /// <summary>Purchases and upgrades.</summary>
    public int Deals { get; set; }
}
