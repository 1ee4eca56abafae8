namespace Linxi.Game;

/// <summary>The table of provinces, as the server last sent it.</summary>
public static class ProvinceDatas
{
    static readonly string Key = SaveEntries.Key("PROVINCE_DATA");

    public static readonly List<ProvinceData> list = [];

    public static void Load()
    {
        list.Clear();
        MapJson(list, SaveEntries.ReadText(Key));
    }

    public static void Save() => SaveEntries.WriteText(Key, Json.Write(list));

    /// <returns>False when the text cannot be read. The list then stays as it is.</returns>
    public static bool MapJson(List<ProvinceData> list, string jsonText)
    {
        if (Json.ReadOrNull<List<ProvinceData?>>(jsonText) is not { } read) return false;
        list.Clear();
        list.AddRange(read.OfType<ProvinceData>());
        return true;
    }
}
