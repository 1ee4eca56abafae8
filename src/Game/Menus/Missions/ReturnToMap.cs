namespace Linxi.Game;

/// <summary>After a mission its map is open again, but for a boss that has just opened the next one.</summary>
public sealed class ReturnToMap : MenuStart
{
    public override int Order => 0;

    public override void Run()
    {
        if (MissionReturn.isFromGame && GameStgLoader.isCapMission != 1 && !MissionReturn.bossDefeat)
            ProfileStgData.SelectedMap = GameStgLoader.mapIndex;
    }
}
