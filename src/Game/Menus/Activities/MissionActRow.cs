namespace Linxi.Game;

/// <summary>The row beside the map that opens an activity's boards and rewards.</summary>
public sealed class MissionActRow : Component
{
    /// <summary>A hint for players who see their first activity.</summary>
    public SceneObject tournamentTipObj;

    /// <summary>Shown while a milestone can be claimed.</summary>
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

    // The pop-up above this row claims milestones, too.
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
