namespace Linxi.Bot;

/// <summary>Counts what a run of the monkey has reached.</summary>
public sealed class MonkeyReport
{
    /// <summary>The classes of the screens that were open.</summary>
    public HashSet<string> Screens { get; } = [];

    /// <summary>The number of purchases and upgrades.</summary>
    public int Deals { get; set; }

    /// <summary>The number of everyday rewards, spins and exchanges.</summary>
    public int Gifts { get; set; }

    /// <summary>The number of purchases for money.</summary>
    public int Orders { get; set; }
}
