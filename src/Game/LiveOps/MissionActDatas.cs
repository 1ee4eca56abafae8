namespace Linxi.Game;

/// <summary>The missions of limited-time activities. A server provides them, so without one there are none.</summary>
public static class MissionActDatas
{
    static readonly Dictionary<int, MissionActData> byArea = [];

    public static MissionActData? Get(int areaID) => byArea.GetValueOrDefault(areaID);
}

public sealed class MissionActData
{
    public string STAGE_FILE_ID = "";

    /// <summary>"1" is a duel against another score.</summary>
    public string ACT_TYPE = "0";
}
