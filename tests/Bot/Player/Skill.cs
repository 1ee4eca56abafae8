namespace Linxi.Bot;

/// <summary>
/// The skill of a person at the mouse, for <see cref="MouseAim"/> and <see cref="Attention"/>. Times are in seconds, angles in
/// degrees, ranges in units. In the town the casual one hits with 50 % of his shots and a head with 23 % of his hits; the
/// practised one with 61 % and 47 %, the expert with 80 % and 61 %.
/// </summary>
public sealed record Skill
{
    public static readonly Skill
        Casual = new()
        {
            Reaction = 0.3f, Feedback = 0.2f, Throughput = 3,
            Haste = 2.6f, Pressure = 1.3f, Eagerness = 2.4f, Tremor = 9, Tracking = 0.6f,
            Burst = 0.9f, Pause = 0.4f, BetweenClicks = 0.36f, LooksRoundAfter = 1.2f,
            HeadHabit = 0.7f, HeadRange = 14, CalmRange = 4.5f, ReloadsAfter = 2, HealsBelow = 30,
        },
        Practised = new()
        {
            Reaction = 0.25f, Feedback = 0.17f, Throughput = 4.3f,
            Haste = 1.8f, Pressure = 1.25f, Eagerness = 1.7f, Tremor = 5, Tracking = 0.35f,
            Burst = 0.6f, Pause = 0.25f, BetweenClicks = 0.33f, LooksRoundAfter = 1,
            HeadHabit = 1, HeadRange = 15, CalmRange = 3.3f, ReloadsAfter = 1.2f, HealsBelow = 35,
        },
        Expert = new()
        {
            Reaction = 0.2f, Feedback = 0.14f, Throughput = 5.5f,
            Haste = 1.2f, Pressure = 1.15f, Eagerness = 1.2f, Tremor = 2, Tracking = 0.2f,
            Burst = 0.4f, Pause = 0.12f, BetweenClicks = 0.3f, LooksRoundAfter = 0.6f,
            HeadHabit = 1, HeadRange = 17, CalmRange = 0, ReloadsAfter = 0.8f, HealsBelow = 40,
        };

    /// <summary>The skill of that name, or null if it isn't one of the three.</summary>
    public static Skill? Named(string name) => name switch
    {
        "casual" => Casual,
        "practised" => Practised,
        "expert" => Expert,
        _ => null,
    };

    /// <summary>The time from the sight of a new target until the hand moves.</summary>
    public required float Reaction { get; init; }

    /// <summary>The time until he sees what his hand, the target or the recoil has done.</summary>
    public required float Feedback { get; init; }

    /// <summary>The speed of his aim in bits per second, by Fitts' law.</summary>
    public required float Throughput { get; init; }

    /// <summary>
    /// The factor by which his aim scatters wider than the target, as he takes less time than the law asks for.
    /// </summary>
    public required float Haste { get; init; }

    /// <summary>The factor on his haste while somebody is near or he is badly hurt.</summary>
    public required float Pressure { get; init; }

    /// <summary>He fires when he believes to be this near, in halves of the target's width.</summary>
    public required float Eagerness { get; init; }

    /// <summary>The smallest angle within which his shots scatter.</summary>
    public required float Tremor { get; init; }

    /// <summary>The error with which he judges the speed of a moving target, as a fraction of it.</summary>
    public required float Tracking { get; init; }

    /// <summary>The time for which he holds the trigger, and the pause after it.</summary>
    public required float Burst { get; init; }

    /// <inheritdoc cref="Burst"/>
    public required float Pause { get; init; }

    public required float BetweenClicks { get; init; }

    /// <summary>The time until he sees the arrow of an enemy out of view.</summary>
    public required float LooksRoundAfter { get; init; }

    /// <summary>The chance that he aims at a head that is near enough, while nobody is within the calm range.</summary>
    public required float HeadHabit { get; init; }

    /// <inheritdoc cref="HeadHabit"/>
    public required float HeadRange { get; init; }

    /// <inheritdoc cref="HeadHabit"/>
    public required float CalmRange { get; init; }

    /// <summary>The time without an enemy in sight after which he reloads.</summary>
    public required float ReloadsAfter { get; init; }

    public required float HealsBelow { get; init; }
}
