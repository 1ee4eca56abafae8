namespace Linxi.Bot;

/// <summary>How far the monkey came.</summary>
public sealed class MonkeyReport
{
    /// <summary>The classes of the screens that were open.</summary>
    public HashSet<string> Screens { get; } = [];

    /// <summary>Purchases and upgrades.</summary>
    public int Deals { get; set; }

    /// <summary>Everyday rewards, spins and exchanges.</summary>
    public int Gifts { get; set; }

    /// <summary>Purchases for money.</summary>
    public int Orders { get; set; }
}
