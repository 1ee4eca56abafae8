namespace Linxi.Game;

/// <summary>The news that the server publishes, and their pictures.</summary>
public static class NewsDatas
{
    const float LoadInvalidTime = 36000;

    static readonly Dictionary<string, Texture> textures = [];

    static List<NewsData> all = [];
    static double lastLoadedTime = double.NegativeInfinity;

    /// <summary>The language in which the news was requested.</summary>
    static string language = "";
    static bool isLoading;
    static Action? loadEndDelegate;

    /// <summary>The news, without packages that the player can't buy now.</summary>
    public static IEnumerable<NewsData> datas => all.Where(entry => entry.IsTopical);

    public static bool isLoaded => Clock.Uptime - lastLoadedTime < LoadInvalidTime && language == Profile.Language;

    /// <param name="loadEnd">Called when new entries have arrived. Loaded ones are valid for ten hours.</param>
    public static void Load(Action loadEnd)
    {
        if (isLoaded) return;
        loadEndDelegate = loadEnd;
        if (isLoading) return;
        isLoading = true;
        all = [];
        language = Profile.Language;
        WebTextRequest.Request(WebURLUtil.Switch("_NewsCode_"), LoadNewsEnd, LoadNewsFailed).Owner.Survive();
    }

    public static Texture? GetTexture(string name) => textures.GetValueOrDefault(name);

    public static void AddTexture(string name, Texture texture) => textures[name] = texture;

    static void LoadNewsEnd(WebTextRequest request)
    {
        var loadEnd = EndLoad();
        if (Json.ReadOrNull<NewsData[]>(request.text) is not { } read || read.Contains(null))
        {
            Log.Warning("The server's news cannot be read");
            return;
        }
        all = [.. read];
        lastLoadedTime = Clock.Uptime;
        loadEnd?.Invoke();
    }

    static void LoadNewsFailed(WebTextRequest request)
    {
        Log.Info($"There are no news: {request.error}");
        EndLoad();
    }

    /// <summary>Ends the load and drops the callback, which would keep its whole scene in memory.</summary>
    static Action? EndLoad()
    {
        isLoading = false;
        var loadEnd = loadEndDelegate;
        loadEndDelegate = null;
        return loadEnd;
    }
}
