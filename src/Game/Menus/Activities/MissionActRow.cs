namespace Linxi.Game;

/// <summary>The way from the panel beside the map to an activity's boards and rewards.</summary>
public sealed class MissionActRow : Component
{
    /// <summary>For a player who sees his first activity.</summary>
    public SceneObject tournamentTipObj;

    /// <summary>A milestone waits to be claimed.</summary>
    public SceneObject tournamentNewRewardObj;

    MissionActData? activity;
    int openClaims;

    public void Set(MissionActData? shown)
    {
        activity = shown;
        Owner.Active = shown != null;
        ShowNewReward();
    }

    public void CheckRewardClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        tournamentTipObj.Active = false;
        Menu.INSTANCE!.Go("activity");
    }

    // The boards above it claim milestones.
    protected override void Step()
    {
        if (openClaims != Claims.Open.Count) ShowNewReward();
    }

    void ShowNewReward()
    {
        openClaims = Claims.Open.Count;
        tournamentNewRewardObj.Active = activity is { milestoneCanReward: true };
    }
}
