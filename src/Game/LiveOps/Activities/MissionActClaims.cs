namespace Linxi.Game;

/// <summary>What activities pay. The server grants each reward once; it may take days until it answers.</summary>
public static class MissionActClaims
{
    const string MilestoneKey = "i?k=msrwd&para=", RankKey = "i?k=urwd&para=";

    static bool isWatching;

    public static void ClaimMilestone(MissionActData activity, int milestone)
    {
        if (activity.StateOf(milestone) == RewardState.Ready)
            Claims.Request(MilestoneKey, Player(activity.ACT_ID), Body(milestone),
                $"{activity.MILESTONE_REWARDS_INFOS[milestone]}");
    }

    public static bool IsClaiming(MissionActData activity, int milestone) =>
        Claims.Open.Any(claim => IsFor(claim, activity) && claim.body == Body(milestone));

    /// <summary>Claims what a place in an area's last activity has earned.</summary>
    public static void ClaimRank(string areaID, string reward) => Claims.Request(RankKey, Player(areaID), "", reward);

    public static bool IsClaimingRank(string areaID) => Claims.Open.Any(claim => IsForRank(claim, areaID));

    public static bool IsForRank(Claim claim, string areaID) => claim.key == RankKey && claim.parameter == Player(areaID);

    public static bool IsFor(Claim claim, MissionActData activity) =>
        claim.key == MilestoneKey && claim.parameter == Player(activity.ACT_ID);

    /// <summary>Notes what the server grants, with or without a screen.</summary>
    internal static void Watch()
    {
        if (!isWatching) Claims.Answered += ClaimEnd;
        isWatching = true;
    }

    static string Player(string id) => $"{id}_{Profile.userID}";

    static string Body(int milestone) => $"{milestone}:c";

    static void ClaimEnd(Claim claim, string answer)
    {
        if (MissionActDatas.All.FirstOrDefault(activity => IsFor(claim, activity)) is not { } activity) return;
        // After a refusal our state is outdated, so it is loaded again.
        if (answer.StartsWith("done")) activity.Player.SetRewarded(CommonTools.ParseInt(claim.body.Split(':')[0]));
        else MissionActDatas.Expire();
    }
}
