using System.Text.Json;

namespace Linxi.Game;

/// <summary>The notices and events that the server publishes.</summary>
public static partial class NoticeDatas
{
    const string NewNoticeKey = "HaveNewNotice";

    /// <summary>The notices in the server's order, without events that are over.</summary>
    public static List<NoticeData> dataList { get; } = [];

    /// <summary>The message record of each event, by the notice's ID.</summary>
    public static readonly Dictionary<int, NoticeMessage> msgObjectDict = [];

    /// <summary>The pictures of the notices by name.</summary>
    public static readonly Dictionary<string, Texture> TEXTURES = [];

    public static ContactData contactData = new();

    /// <summary>Whether the first list has been loaded with its pictures, or that of the last game in its place.</summary>
    public static bool isLoaded;

    /// <summary>Whether the server has sent a new notice, in this game or an earlier one. The notice board clears this.</summary>
    public static bool HaveNewNotice
    {
        get => Preferences.Get(NewNoticeKey, 0) == 1;
        set => Preferences.Set(NewNoticeKey, value ? 1 : 0);
    }

    public static string StripBom(string jsonText) => Json.WithoutByteOrderMark(jsonText);

    /// <summary>Replaces the notices. Invalid ones are left out.</summary>
    /// <returns>False when nothing in the text is valid. The old notices then stay.</returns>
    public static bool MapJson(string jsonText)
    {
        if (Json.ReadOrNull<JsonElement[]>(jsonText) is not { } rows) return false;
        var readable = rows.Select(Read).OfType<(NoticeData, NoticeMessage?)>().ToList();
        if (readable.Count == 0 && rows.Length > 0) return false;
        dataList.Clear();
        msgObjectDict.Clear();
        foreach (var (notice, message) in readable)
        {
            // Of two notices with the same ID the first one counts.
            if (message != null) msgObjectDict.TryAdd(notice.id, message);
            if (!notice.IsTimeStarted() || notice.IsTimeValid()) dataList.Add(notice);
            else msgObjectDict.Remove(notice.id);
        }
        return true;
    }

    /// <summary>All entries of the notice board, including the game's own.</summary>
    public static List<NoticeData> GetDatas() => [.. BuiltIn().Concat(dataList).OrderByDescending(notice => notice.priority)];

    public static NoticeData? GetDataByID(int id) => dataList.Find(notice => notice.id == id);

    public static bool RemoveByID(int id) => GetDataByID(id) is { } notice && dataList.Remove(notice);

    public static Texture? GetTexture(string name) => TEXTURES.GetValueOrDefault(name);

    /// <summary>The names of the running festivals.</summary>
    public static List<string> GetFestivalPackageNames() =>
        [.. Festivals().Where(festival => IsTimeValide(festival.time)).Select(festival => festival.festvalName)];

    /// <summary>The seconds until a festival ends; 0 when it isn't running.</summary>
    public static int FestivalSecondsLeft(string festvalName)
    {
        var running = Festivals().FirstOrDefault(festival => festival.festvalName == festvalName && IsTimeValide(festival.time));
        if (running == null) return 0;
        long milliseconds = Window(running.time)!.Value.End - GetApplicationMilliSecond(ApplicationNowTime);
        return (int)Math.Min(milliseconds / 1000, int.MaxValue);
    }

    static IEnumerable<NoticeData_Festival> Festivals() =>
        dataList.Select(notice => msgObjectDict.GetValueOrDefault(notice.id)).OfType<NoticeData_Festival>();

    static (NoticeData, NoticeMessage?)? Read(JsonElement row)
    {
        try
        {
            var notice = Json.Read<NoticeData>(row);
            return (notice, notice.ReadMessage());
        }
        catch (JsonException error)
        {
            Log.Warning($"A notice cannot be read: {error.Message}");
            return null;
        }
    }

    static IEnumerable<NoticeData> BuiltIn()
    {
        yield return Entry(NoticeType.DAILY_REWARD, 0, "notice_daily_reward");
        yield return Entry(NoticeType.GAME_STATUS, -1, "notice_game_status");
        yield return Entry(NoticeType.HELP, -2, "notice_help");
        if (ChinaConfigure.HaveCoward) yield return Entry(NoticeType.COWARD_TALK, -4, "notice_disclaimer");

        static NoticeData Entry(NoticeType type, int priority, string word) =>
            new() { id = -1, type = (int)type, priority = priority, noticeTitle = WordResources.GetWord(word) };
    }
}
