namespace Linxi.Game;

/// <summary>A trial that could not be loaded leaves the day's bottle caps to the next one.</summary>
public static class MenuMainTrialFailed
{
    public static void Run()
    {
        if (GameStgLoader.failure == null || GameStgLoader.isCapMission != 1 || GameStgLoader.baseReward == 0) return;
        Profile.lastCapRewardTime = default;
        Profile.UpdateBase();
    }
}
