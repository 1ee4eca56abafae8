namespace Linxi.Game;

/// <summary>After a mission its map is open again, but for a boss that has just opened the next one.</summary>
public static class ReturnToMap
{
    public static void Run()
    {
        if (MissionReturn.isFromGame && GameStgLoader.isCapMission != 1 && !MissionReturn.bossDefeat)
            ProfileStgData.SelectedMap = GameStgLoader.mapIndex;
    }
}
