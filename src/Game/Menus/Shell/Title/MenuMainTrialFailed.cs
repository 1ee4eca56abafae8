namespace Linxi.Game;

/// <summary>A trial that could not be loaded leaves the day's bottle caps to the next one.</summary>
public sealed class MenuMainTrialFailed : MenuStart
{
    // While the failure is still known.
    public override int Order => 4;

    public override void Run()
    {
        if (GameStgLoader.failure == null || GameStgLoader.isCapMission != 1 || GameStgLoader.baseReward == 0) return;
        Profile.lastCapRewardTime = default;
        Profile.UpdateBase();
    }
}
