using System.Text.Json;

namespace Linxi.Game;

/// <summary>Sends entries to the server's log, one at a time. They are saved until the server has received them.</summary>
public sealed class ServerLog
{
    const string Key = "serverlogqueue1";
    const int CAT_LOG = 0, CAT_REPORT = 1;
    const int Kept = 200;
    const float SecondsBetweenAttempts = 600;

    readonly List<LogItem> logItems = Read();
    double nextAttempt;
    bool isSending;

    public static ServerLog INSTANCE => field ??= new ServerLog();

    public IReadOnlyList<LogItem> Waiting => logItems;

    public void LogToServer(string orderNumber, int category, int type, string log)
    {
        if (category is not (CAT_LOG or CAT_REPORT))
        {
            Log.Warning($"The server keeps no log of category {category}");
            return;
        }
        logItems.Add(new() { category = category, type = type, orderNumber = orderNumber, log = log });

        // The first entry may be on its way.
        if (logItems.Count > Kept) logItems.RemoveAt(isSending ? 1 : 0);
        nextAttempt = 0;
        SaveToDB();
    }

    public void LogToServerUID(string id, int versionNumber, string log) => LogToServer(id, CAT_REPORT, versionNumber, log);

    /// <summary>Sends the oldest entry when it is due. Call it every step.</summary>
    public void Step()
    {
        if (isSending || logItems.Count == 0 || Clock.Uptime < nextAttempt) return;
        isSending = true;
        nextAttempt = Clock.Uptime + SecondsBetweenAttempts;
        var (key, body) = Message(logItems[0]);
        string url = WebURLUtil.Address(WebURLUtil.MAIN_SERVER, key, Profile.userID);
        WebTextRequestPost.Request(url, body, SendEnd, SendFailed).Owner.Survive();
    }

    static (string Key, string Body) Message(LogItem item) => item.category == CAT_REPORT
        ? ("i?k=upinfo&para=", $"{item.log},{item.type}")
        : ("i?k=paidInfo&para=", $"{item.orderNumber},{item.type},{item.log}");

    static List<LogItem> Read()
    {
        string stored = CEncryptTool.DecodeString(Preferences.Get(Key, ""));
        try
        {
            return stored == "" ? [] : [.. Json.Read<List<LogItem?>>(stored).OfType<LogItem>().TakeLast(Kept)];
        }
        catch (JsonException error)
        {
            Log.Warning($"The waiting log lines cannot be read: {error.Message}");
            return [];
        }
    }

    void SendEnd(WebTextRequest request)
    {
        isSending = false;
        nextAttempt = 0;
        logItems.RemoveAt(0);
        SaveToDB();
    }

    // An entry that the server refuses would be refused for ever and block the others.
    void SendFailed(WebTextRequest request)
    {
        Log.Info($"A log line was not sent: {request.error}");
        if (request.isRefused) SendEnd(request);
        else isSending = false;
    }

    void SaveToDB() => Preferences.Set(Key, CEncryptTool.EncodeString(Json.Write(logItems)));
}
