namespace Linxi.Game;

/// <summary>Announces what a mission has led to: a boss beaten, a boss found, or advice.</summary>
public static class MissionNews
{
    public static void Run()
    {
        var menu = Menu.INSTANCE!;
        if (MissionReturn.bossDefeat) menu.Announce("boss-defeated");
        if (MissionReturn.bossAppear && MissionUnlock.Exists(ProfileStgData.currentBlock, CMissionName.Boss))
            menu.Announce("boss-appears");
        if (MissionReturn.isLost && MenuFailedTips.canShow) menu.Announce("failed-tips");
        MissionReturn.bossDefeat = MissionReturn.bossAppear = MissionReturn.isLost = false;
    }
}
