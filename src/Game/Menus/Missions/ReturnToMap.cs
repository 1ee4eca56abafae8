namespace Linxi.Game;

/// <summary>Opens the map of the last mission again, unless its boss was beaten, which opens the next one.</summary>
public static class ReturnToMap
{
    public static void Run()
    {
        if (MissionReturn.isFromGame && GameStgLoader.isCapMission != 1 && !MissionReturn.bossDefeat)
            ProfileStgData.SelectedMap = GameStgLoader.mapIndex;
    }
}
