namespace Linxi.Game;

/// <summary>The advert server's global switches. Adverts are on until it has answered.</summary>
public static class HouseAdGlobalSetting
{
    public static bool isEnableAD { get; private set; } = true;
    public static bool isEnableLocal { get; private set; } = true;

    public static bool isPortrait => Screen.Width < Screen.Height;

    public static void LoadSetting() => WebTextRequest.Request(
        $"{WebURLUtil.Server}/ads-server/housead?pname={ChinaConfigure.PackageName}",
        request => Read(request.text),
        request => Log.Info($"The settings for adverts are unknown: {request.error}")).Owner.Survive();

    /// <summary>
    /// Parses the switches in the first line. The other lines are for advert networks, which the game doesn't use.
    /// </summary>
    public static void Read(string text)
    {
        const StringSplitOptions Tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        string[] switches = text.Split('\n', Tidy).FirstOrDefault("").Split(';', Tidy);
        if (switches.Length > 0) isEnableAD = switches[0] == "1";
        if (switches.Length > 2) isEnableLocal = switches[2] == "1";
    }
}
