namespace Linxi.Game;

/// <summary>All that counts of a mission that has ended: which it was, how it ended, and what the player did in it.</summary>
public sealed record MissionTally
{
    public bool IsWon { get; init; }
    public CMissionName Kind { get; init; }
    public int Map { get; init; }
    public bool IsDlc { get; init; }
    public bool IsCapMission { get; init; }

    /// <summary>What the player was promised for winning.</summary>
    public int Reward { get; init; }

    /// <summary>The catalogue's reward, by which kills and headshots are valued.</summary>
    public int BaseReward { get; init; }

    public int Kills { get; init; }
    public int SpecialKills { get; init; }
    public int Headshots { get; init; }
    public int SpecialHeadshots { get; init; }

    /// <summary>Coins for several kills in a row.</summary>
    public int MedalCoins { get; init; }
    public int Score { get; init; }
    public float ScoreFactor { get; init; } = 1;
    public float HeroHealth { get; init; }

    public static MissionTally OfThisMission(bool isWon) => new()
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
    };
}

/// <summary>The three lines of a result, each in the currency of the mission's kind.</summary>
public readonly record struct MissionRewards(int Mission, int Kill, int Headshot)
{
    public int Total => Mission + Kill + Headshot;
}
