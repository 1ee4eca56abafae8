namespace Linxi.Game;

/// <summary>Keeps the day's bottle caps for the next trial when one could not be loaded.</summary>
public static class MenuMainTrialFailed
{
    public static void Run()
    {
        if (GameStgLoader.failure == null || GameStgLoader.isCapMission != 1 || GameStgLoader.baseReward == 0) return;
        Profile.lastCapRewardTime = default;
        Profile.UpdateBase();
    }
}
