namespace Linxi.Game;

/// <summary>The addresses of the game server.</summary>
public static class WebURLUtil
{
    /// <summary>The server inside the program. Its name leads nowhere, so that nothing can leave the machine.</summary>
    public const string BuiltInServer = "https://built-in.invalid";

    /// <summary>The server that the command line names; it comes before that of the edition.</summary>
    public static string chosenServer = "";

    /// <summary>The tester's switch, which the profile saves. A change takes effect at the next start.</summary>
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

    /// <summary>Where downloaded pictures are kept.</summary>
    public static string CACHE_ROOT => Path.Combine(DownloadCache.Folder, "img") + Path.DirectorySeparatorChar;

    /// <param name="key">Such as "q?k=time", or "q?k=dlyrwd&amp;para=" before a parameter.</param>
    public static string Address(string server, string key, string parameter = "") =>
        server + key + Uri.EscapeDataString(parameter) + URLAddString();

    /// <summary>Where the server says how a feature is set.</summary>
    public static string Switch(string name) => Address(MAIN_SERVER, "q?k=lvldbmsg&para=", name);

    /// <summary>Makes each address a new one, so that no proxy answers from its memory.</summary>
    public static string URLAddString() => $"&ran={Clock.Utc:yyyyMMddHHmmss}{Rng.Cosmetic.Range(1000, 2000)}";

    static string FirstOf(params string[] urls) => urls.First(url => url != "").TrimEnd('/');

    static string Cache(string server, string channel) => $"{server}/webcache/{ChinaConfigure.PackageName}/{channel}/";
}
