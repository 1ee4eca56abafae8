namespace Linxi.Game;

/// <summary>Makes offers after a mission, and sometimes before the next one.</summary>
public static class SaleStart
{
    const int FirstMission = 6, LastMission = 10, Percent = 25;

    public static void Run()
    {
        MissionStart.Interlude = Offer;
        if (MissionReturn.showPack) SaleDesk.Announce(SaleControl.Offer);
        MissionReturn.showPack = false;
    }

    /// <summary>Sometimes shows one of the best packages between the start button and the mission.</summary>
    static bool Offer(Action startMission)
    {
        int reached = ProfileStgData.GetStgData(GameStgLoader.mapIndex).mainMissionIndex;
        bool isDue = reached <= LastMission && (ProfileStgData.currentBlock > 0 || reached >= FirstMission);
        if (!isDue || PackageDatas.RandomTopPackage() is not (>= 0 and var top) || Rng.Gameplay.Range(0, 100) >= Percent)
            return false;
        AudioManager.INSTANCE.Play("UI/button1");
        SaleDesk.Open(StoreEntry.Package(top), startMission);
        return true;
    }
}
