using System.Text.Json;
using System.Text.Json.Serialization;

namespace Linxi.Server;

/// <summary>A mission played for points during some days, in one of five areas.</summary>
sealed record Activity(string Id, int Area, Schedule When, int MaxScore) : IJsonOnDeserialized
{
    const int Areas = 5, MostItems = 4;

    public required string Weapon { get; init; }
    public required string Scene { get; init; }
    public required string Stage { get; init; }

    /// <summary>The description; without one the game shows its own text for the stage.</summary>
    public LocalizedText? Text { get; init; }

    /// <summary>Whether the mission shows a rival's score beside the player's.</summary>
    public bool Duel { get; init; }

    /// <summary>
    /// How long the mission lasts, unless the player dies before. A score that comes sooner is limited to the same share of
    /// <see cref="MaxScore"/>.
    /// </summary>
    public required int Seconds { get; init; }

    public decimal Difficulty { get; init; } = 1;
    public List<Milestone> Milestones { get; init; } = [];
    public List<RankBand> Ranks { get; init; } = [];

    /// <summary>Whether a player can earn the score in so many milliseconds.</summary>
    public bool Allows(int score, long time) => score * (long)Seconds * 1000 <= MaxScore * time;

    public void OnDeserialized()
    {
        if (Area is < 0 or >= Areas) throw new JsonException("expected an \"area\" from 0 to 4");
        var rewards = Milestones.Select(row => row.Reward).Concat(Ranks.Select(row => row.Reward));
        if (rewards.Any(reward => reward.Items.Count > MostItems))
            throw new JsonException("a reward of an activity has at most four items");
    }
}

/// <summary>The reward for reaching a total score.</summary>
sealed record Milestone(int Score, Reward Reward);

/// <summary>The reward for all players down to a place, or down to a percentage of them.</summary>
sealed record RankBand(Reward Reward, int Place = 0, int Percent = 0)
{
    public bool Holds(int rank, int players) => rank <= Place || rank * 100L <= (long)Percent * players;
}

/// <summary>One run of an activity, with its own players, scores and rewards.</summary>
sealed record ActivityRun(Activity Activity, Run Period)
{
    public string Id => $"{Activity.Id}-{Period.Number}";

    public string Area => Activity.Area.ToString();

    public bool IsOpen(long now) => Period.Start <= now && now < Period.End;
}
