using System.Text.Json;

namespace Linxi.Game;

/// <summary>A notice or event, as the server publishes it.</summary>
public sealed class NoticeData
{
    /// <summary>The ID, unique for each run of an event; -1 for the game's own entries.</summary>
    public int id;

    /// <summary>The sort order; the highest comes first.</summary>
    public int priority;
    public int type;
    public string noticeTitle = "";
    public string noticeContent = "";
    public string noticeImage = "";

    /// <summary>The message record of an event, as JSON.</summary>
    public string msg = "";

    public NoticeType GetNoticeType() => (NoticeType)type;

    public bool IsTimeStarted() => !HasTime || NoticeDatas.IsTimeStarted(Time);

    public bool IsTimeValid() => !HasTime || NoticeDatas.IsTimeValide(Time);

    bool HasTime => GetNoticeType() is NoticeType.FESTIVAL or NoticeType.RECHARGE or NoticeType.CONSUME;

    string Time => NoticeDatas.msgObjectDict.GetValueOrDefault(id)?.time ?? "";

    /// <summary>Parses the message record of an event; null for other notices.</summary>
    /// <exception cref="JsonException">The event has no valid record.</exception>
    internal NoticeMessage? ReadMessage()
    {
        string json = NoticeDatas.StripBom(msg);
        if (GetNoticeType() == NoticeType.FESTIVAL) return Json.Read<NoticeData_Festival>(json);
        if (!HasTime) return null;
        var steps = Json.Read<NoticeData_Steps>(json);
        steps.RefineData();
        return steps;
    }
}
