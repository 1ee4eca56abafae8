namespace Linxi.Game;

/// <summary>Up to four goods. A field that isn't used is empty.</summary>
public abstract class MissionActRewardData
{
    public string rwd1Type = "", rwd1Info = "", rwd2Type = "", rwd2Info = "";
    public string rwd3Type = "", rwd3Info = "", rwd4Type = "", rwd4Info = "";

    /// <summary>As a reward string.</summary>
    public override string ToString() =>
        $"{rwd1Type},{rwd1Info};{rwd2Type},{rwd2Info};{rwd3Type},{rwd3Info};{rwd4Type},{rwd4Info}";
}

/// <summary>What a player gets for a total score.</summary>
public sealed class MissionActMilestoneRewardData : MissionActRewardData
{
    public string milestoneScore = "";

    public int milestoneScoreNumber => CommonTools.ParseInt(milestoneScore);
}

/// <summary>What the players get down to a place, or down to a percentage of all.</summary>
public sealed class MissionActRankRewardData : MissionActRewardData
{
    public string rankType = "", rankValue = "";

    /// <summary>Otherwise it counts places.</summary>
    public bool IsPercentage => CommonTools.ParseInt(rankType) != 0;

    public int rankValueNumber => CommonTools.ParseInt(rankValue);
}
