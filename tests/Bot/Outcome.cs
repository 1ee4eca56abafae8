namespace Linxi.Bot;

public enum Verdict { Won, Lost, Hung, Error }

/// <summary>The outcome of one mission.</summary>
public sealed record Outcome(string Mission, int Seed, Verdict Verdict)
{
    public string Weapon { get; init; } = "";

    public float Seconds { get; init; }
    public int Kills { get; init; }
    public int Headshots { get; init; }
    public int Shots { get; init; }

    /// <summary>The shots that hit an enemy, and those of them that hit a head.</summary>
    public int Hits { get; init; }

    /// <inheritdoc cref="Hits"/>
    public int HeadHits { get; init; }

    /// <summary>The bullets that are left.</summary>
    public int Bullets { get; init; }

    public float Health { get; init; }

    /// <summary>The percentage of his lost health that was lost before the last quarter of the mission.</summary>
    public int EarlyInjuries { get; init; }

    public int Score { get; init; }

    /// <summary>The score of an ally.</summary>
    public int Rival { get; init; }

    /// <summary>The percentage of health left to the person or thing that the mission protects, or null without one.</summary>
    public float? Protected { get; init; }

    /// <summary>What appeared or vanished before the player's eyes.</summary>
    public IReadOnlyList<string> PopIns { get; init; } = [];

    public bool ReachedItsEnd => Verdict is Verdict.Won or Verdict.Lost;

    /// <summary>Whether the mission has nothing to mend: who wins it doesn't matter.</summary>
    public bool IsSound => ReachedItsEnd && PopIns.Count == 0;

    public override string ToString() =>
        $"{Mission} seed {Seed} {Verdict.ToString().ToLowerInvariant()} weapon {Weapon} seconds {Seconds:0.0} kills {Kills} "
        + $"headshots {Headshots} shots {Shots} hits {Hits} heads {HeadHits} bullets {Bullets} health {Health:0} "
        + $"early {EarlyInjuries} score {Score}"
        + (Rival > 0 ? $" rival {Rival}" : "") + (Protected is { } left ? $" protected {left:0}" : "")
        + string.Concat(PopIns.Select(found => $"\n  {found}"));
}
