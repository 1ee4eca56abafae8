namespace Linxi.Bot;

/// <summary>
/// What a person at the mouse can do, for <see cref="MouseAim"/> and <see cref="Attention"/>. Times are in seconds, angles in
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

    /// <summary>Null for a name that isn't one of the three.</summary>
    public static Skill? Named(string name) => name switch
    {
        "casual" => Casual,
        "practised" => Practised,
        "expert" => Expert,
        _ => null,
    };

    /// <summary>From the sight of a new target until the hand moves.</summary>
    public required float Reaction { get; init; }

    /// <summary>Until he sees what his hand, the target or the recoil has done.</summary>
    public required float Feedback { get; init; }

    /// <summary>In bits a second, by Fitts' law.</summary>
    public required float Throughput { get; init; }

    /// <summary>How much wider than the target his aim scatters, as he takes less time than the law asks for.</summary>
    public required float Haste { get; init; }

    /// <summary>The factor on his haste while somebody is near or he is badly hurt.</summary>
    public required float Pressure { get; init; }

    /// <summary>He fires when he believes to be this near, in halves of the target's width.</summary>
    public required float Eagerness { get; init; }

    /// <summary>The degrees within which his shots scatter at best.</summary>
    public required float Tremor { get; init; }

    /// <summary>How far he misjudges the speed of a target that moves, as a fraction of it.</summary>
    public required float Tracking { get; init; }

    /// <summary>For how long he holds the trigger, and rests then.</summary>
    public required float Burst { get; init; }

    /// <inheritdoc cref="Burst"/>
    public required float Pause { get; init; }

    public required float BetweenClicks { get; init; }

    /// <summary>Until he has seen the arrow of an enemy out of view.</summary>
    public required float LooksRoundAfter { get; init; }

    /// <summary>How often he aims at a head that is near enough, while nobody is within the calm range.</summary>
    public required float HeadHabit { get; init; }

    /// <inheritdoc cref="HeadHabit"/>
    public required float HeadRange { get; init; }

    /// <inheritdoc cref="HeadHabit"/>
    public required float CalmRange { get; init; }

    /// <summary>Without an enemy in sight.</summary>
    public required float ReloadsAfter { get; init; }

    public required float HealsBelow { get; init; }
}
