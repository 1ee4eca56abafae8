namespace Linxi.Game;

/// <summary>A reward of up to four goods. Unused fields are empty.</summary>
public abstract class MissionActRewardData
{
    public string rwd1Type = "", rwd1Info = "", rwd2Type = "", rwd2Info = "";
    public string rwd3Type = "", rwd3Info = "", rwd4Type = "", rwd4Info = "";

    /// <summary>All goods as one reward string.</summary>
    public override string ToString() =>
        $"{rwd1Type},{rwd1Info};{rwd2Type},{rwd2Info};{rwd3Type},{rwd3Info};{rwd4Type},{rwd4Info}";
}

/// <summary>The reward for reaching a total score.</summary>
public sealed class MissionActMilestoneRewardData : MissionActRewardData
{
    public string milestoneScore = "";

    public int milestoneScoreNumber => CommonTools.ParseInt(milestoneScore);
}

/// <summary>The reward for all players down to a place, or down to a percentage of them.</summary>
public sealed class MissionActRankRewardData : MissionActRewardData
{
    public string rankType = "", rankValue = "";

    /// <summary>Whether <see cref="rankValue"/> is a percentage rather than a place.</summary>
    public bool IsPercentage => CommonTools.ParseInt(rankType) != 0;

    public int rankValueNumber => CommonTools.ParseInt(rankValue);
}
