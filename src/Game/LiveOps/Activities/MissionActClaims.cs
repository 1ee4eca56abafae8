namespace Linxi.Game;

/// <summary>Claims the rewards of activities. The server grants each once, and may take days to answer.</summary>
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

    /// <summary>Claims the reward for the player's place in an area's last activity.</summary>
    public static void ClaimRank(string areaID, string reward) => Claims.Request(RankKey, Player(areaID), "", reward);

    public static bool IsClaimingRank(string areaID) => Claims.Open.Any(claim => IsForRank(claim, areaID));

    public static bool IsForRank(Claim claim, string areaID) => claim.key == RankKey && claim.parameter == Player(areaID);

    public static bool IsFor(Claim claim, MissionActData activity) =>
        claim.key == MilestoneKey && claim.parameter == Player(activity.ACT_ID);

    /// <summary>Starts to listen for the server's answers, so that they count whatever screen is open.</summary>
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
