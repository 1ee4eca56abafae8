namespace Linxi.Game;

/// <summary>Sends gameplay analytics to the platform. Testers are left out.</summary>
public static class RecordUtil
{
    /// <summary>The name under which the start of the last story mission was recorded; empty without one.</summary>
    public static string StartLevelName = "";

    /// <summary>
    /// Records the start of a story mission. The first start of the player's next mission is also
    /// recorded as an event of its own.
    /// </summary>
    public static void recordStart(int map, int index)
    {
        StartLevelName = $"{map}_{index}";
        recordEvent("START_MISSION", StartLevelName);
        int id = ProfileStgData.Id(map, index);
        bool isNext = map == ProfileStgData.currentBlock && index == ProfileStgData.GetStgData(map).mainMissionIndex;
        if (!isNext || ProfileStgData.firstEnterList.Contains(id)) return;
        ProfileStgData.firstEnterList.Add(id);
        Profile.UpdateFirstEnter();
        recordEvent("FIRST_START_MISSION", id);
    }

    public static void recordEvent(string type, object? data = null)
    {
        if (!Profile.isUserTester) ActivityMessage.Call(new($"RECORD,{type},{data}"));
    }
}
