namespace Linxi.Game;

/// <summary>The addresses of the game server.</summary>
public static class WebURLUtil
{
    /// <summary>The server inside the program. Its name leads nowhere, so that nothing can leave the machine.</summary>
    public const string BuiltInServer = "https://built-in.invalid";

    /// <summary>The server named on the command line. It takes precedence over that of the edition.</summary>
    public static string chosenServer = "";

    /// <summary>
    /// Whether a tester has switched to the test server. The profile saves it, and a change takes effect at the next start.
    /// </summary>
    public static bool UsesTestServer;

    static string? mainServer;

    public static string Server => FirstOf(chosenServer, ChinaConfigure.data.server, BuiltInServer);

    /// <summary>Whether the game uses the server inside the program, which has no other players.</summary>
    public static bool IsBuiltIn => MAIN_SERVER.StartsWith(BuiltInServer);

    public static string MAIN_SERVER => mainServer ??=
        Cache(FirstOf(UsesTestServer ? ChinaConfigure.data.testServer : "", Server), ChinaConfigure.Channel);

    public static string COMMON_SERVER => Cache(Server, ChinaConfigure.CommonChannel);

    public static string GiftCodeServer => Cache(Server, ChinaConfigure.Channel);

    public static string ImageServer => Server + "/qhvcdn/img/";

    public static string BundleServer => Server + "/qhvcdn/AndroidNew/";

    /// <summary>The folder of downloaded pictures.</summary>
    public static string CACHE_ROOT => Path.Combine(DownloadCache.Folder, "img") + Path.DirectorySeparatorChar;

    /// <param name="key">The query, such as "q?k=time", or "q?k=dlyrwd&amp;para=" before a parameter.</param>
    public static string Address(string server, string key, string parameter = "") =>
        server + key + Uri.EscapeDataString(parameter) + URLAddString();

    /// <summary>The address that returns the server's setting of a feature.</summary>
    public static string Switch(string name) => Address(MAIN_SERVER, "q?k=lvldbmsg&para=", name);

    /// <summary>A query suffix that makes each address unique, so that no proxy answers from its cache.</summary>
    public static string URLAddString() => $"&ran={Clock.Utc:yyyyMMddHHmmss}{Rng.Cosmetic.Range(1000, 2000)}";

    static string FirstOf(params string[] urls) => urls.First(url => url != "").TrimEnd('/');

    static string Cache(string server, string channel) => $"{server}/webcache/{ChinaConfigure.PackageName}/{channel}/";
}
