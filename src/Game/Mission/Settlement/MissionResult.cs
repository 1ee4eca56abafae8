namespace Linxi.Game;

/// <summary>The outcome and statistics of a finished mission, from which its rewards are calculated.</summary>
public sealed record MissionResult
{
    public bool IsWon { get; init; }
    public CMissionName Kind { get; init; }
    public int Map { get; init; }
    public bool IsDlc { get; init; }
    public bool IsCapMission { get; init; }

    /// <summary>The reward for winning that the menu announced.</summary>
    public int Reward { get; init; }

    /// <summary>The reward from the mission catalogue, which scales the coins for kills and headshots.</summary>
    public int BaseReward { get; init; }

    public int Kills { get; init; }
    public int SpecialKills { get; init; }
    public int Headshots { get; init; }
    public int SpecialHeadshots { get; init; }

    /// <summary>Coins for kill streaks.</summary>
    public int MedalCoins { get; init; }
    public int Score { get; init; }
    public float ScoreFactor { get; init; } = 1;

    /// <summary>The score that counts, as the HUD has shown it.</summary>
    public int FullScore => (int)MathF.Round(ScoreFactor * Score);

    public float HeroHealth { get; init; }

    /// <summary>The activity whose leaderboard gets the score; empty if there is none.</summary>
    public string Activity { get; init; } = "";

    public static MissionResult FromCurrentMission(bool isWon) => new()
    {
        IsWon = isWon,
        Kind = GameStgLoader.missionName,
        Map = GameStgLoader.mapIndex,
        IsDlc = ProfileStgData.isDlc,
        IsCapMission = GameStgLoader.isCapMission == 1,
        Reward = GameStgLoader.baseReward,
        BaseReward = GameStgLoader.stgConfig?.baseReward ?? 0,
        Kills = StgZombieBornDealer.normalKillCount,
        SpecialKills = StgZombieBornDealer.specialKillCount,
        Headshots = StgZombieBornDealer.normalHeadshotCount,
        SpecialHeadshots = StgZombieBornDealer.specialHeadshotCount,
        MedalCoins = GameMenuContinuousKillEffect.cashReward,
        Score = StgZombieBornDealer.actScore,
        ScoreFactor = GameStgLoader.actScoreMul,
        HeroHealth = HeroController.INSTANCE?.hp ?? 0,
        Activity = GameStgLoader.activity?.ACT_ID ?? "",
    };
}

/// <summary>The three lines of the result screen, in the currency of the mission's type.</summary>
public readonly record struct MissionRewards(int Mission, int Kill, int Headshot)
{
    public int Total => Mission + Kill + Headshot;
}
