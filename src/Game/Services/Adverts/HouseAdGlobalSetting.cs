namespace Linxi.Game;

/// <summary>Whether the advert server wants any adverts to be shown. Until it has answered, it does.</summary>
public static class HouseAdGlobalSetting
{
    public static bool isEnableAD { get; private set; } = true;
    public static bool isEnableLocal { get; private set; } = true;

    public static bool isPortrait => Screen.Width < Screen.Height;

    public static void LoadSetting() => WebTextRequest.Request(
        $"{WebURLUtil.Server}/ads-server/housead?pname={ChinaConfigure.PackageName}",
        request => Read(request.text),
        request => Log.Info($"The settings for adverts are unknown: {request.error}")).Owner.Survive();

    /// <summary>The first line has the switches. The others are for advert networks, of which we use none.</summary>
    public static void Read(string text)
    {
        const StringSplitOptions Tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        string[] switches = text.Split('\n', Tidy).FirstOrDefault("").Split(';', Tidy);
        if (switches.Length > 0) isEnableAD = switches[0] == "1";
        if (switches.Length > 2) isEnableLocal = switches[2] == "1";
    }
}
