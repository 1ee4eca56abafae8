namespace Linxi.Game;

/// <summary>
/// Loads all activities with one round of requests. It ends with the last reply, or when none can come any more.
/// </summary>
sealed class MissionActLoad
{
    const string ListKey = "q?k=activityInfo", DefinitionKey = "q?k=actInfo&para=", RecordKey = "q?k=record&para=";

    /// <summary>Limits what a faulty server can cause. A sound one has one activity for each area.</summary>
    const int MaxActivities = 10;

    readonly Action<MissionActLoad> loadEnd;
    readonly Dictionary<(string Key, string Activity), string> replies = [];
    string[]? ids;
    int awaited;

    public MissionActLoad(Action<MissionActLoad> loadEnd)
    {
        this.loadEnd = loadEnd;
        Ask(ListKey, "", "", ListEnd);
    }

    /// <summary>Whether every request was answered.</summary>
    public bool IsWhole { get; private set; } = true;

    /// <summary>The valid activities in the server's order; null when the server didn't send the list.</summary>
    public List<MissionActData>? Activities => field ??= ids?.Select(Read).OfType<MissionActData>().ToList();

    void ListEnd(string reply)
    {
        ids = Json.ReadOrNull<string[]>(reply)?.Where(id => !string.IsNullOrEmpty(id)).Distinct().Take(MaxActivities).ToArray();
        if (ids == null) Log.Warning("The server's activities cannot be read");
        foreach (string id in ids ?? [])
        {
            Ask(DefinitionKey, id, id, text => replies[(DefinitionKey, id)] = text);
            Ask(RecordKey, $"{id}_{Profile.userID}", id, text => replies[(RecordKey, id)] = text);
        }
    }

    void Ask(string key, string parameter, string about, Action<string> end)
    {
        awaited++;
        WebTextRequest.Request(WebURLUtil.Address(WebURLUtil.MAIN_SERVER, key, parameter), End, End).Owner.Survive();

        void End(WebTextRequest request)
        {
            if (request.error == "") end(request.text);
            else Log.Info($"No answer about the activities {about}: {request.error}");
            IsWhole &= request.error == "" || request.isRefused;
            if (--awaited == 0) loadEnd(this);
        }
    }

    /// <summary>Reads one activity. If its replies were lost, it stays as it was.</summary>
    MissionActData? Read(string id)
    {
        if (!replies.TryGetValue((DefinitionKey, id), out string? definition)
            || !replies.TryGetValue((RecordKey, id), out string? record))
            return IsWhole ? null : MissionActDatas.All.FirstOrDefault(activity => activity.ACT_ID == id);
        var activity = MissionActData.MapJson(definition, record);
        if (activity == null) Log.Warning($"The activity {id} cannot be read");
        return activity;
    }
}
