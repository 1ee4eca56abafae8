namespace Linxi.Game;

/// <summary>
/// Sends requests to the advert server: JSON out, a record back. Each callback is called once, with null on failure. The player's
/// ID is never sent, as it is the only proof of who somebody is.
/// </summary>
public static class AdsTransport
{
    const string DefaultBuild = "DEFAULT";
    const float Timeout = 10;

    public static void LoadBannerAds(Action<AdsPackage?> ended) => Call("ads-server/loadBannerads", new()
    {
        ["pname"] = ChinaConfigure.PackageName,
        ["con"] = "",
        ["lan"] = Profile.Language,
        ["buildType"] = DefaultBuild,
        ["os"] = 0,
        ["imsi"] = "",
        ["imei"] = "",
    }, ended);

    public static void GetGift(string code, Action<NetWorkGift?> ended) => Call("ads-server/getGift", new()
    {
        ["pname"] = ChinaConfigure.PackageName,
        ["imei"] = "",
        ["code"] = code,
    }, ended);

    /// <summary>Loads the animated advert for the first page.</summary>
    public static void LoadFirstPageAds(Action<FirstPageAd?> ended) => Call("gamebox-server/loadads", new()
    {
        ["isPortrait"] = HouseAdGlobalSetting.isPortrait,
        ["country"] = "",
        ["buildType"] = DefaultBuild,
        ["os"] = 0,
        ["pname"] = ChinaConfigure.PackageName,
    }, ended);

    /// <summary>Reports a click. There is no answer.</summary>
    public static void SubmitClick(string packageName, AdKind kind) => Call<object>("ads-server/submitClick", new()
    {
        ["fromPackageName"] = ChinaConfigure.PackageName,
        ["imei"] = "",
        ["toPackageName"] = packageName,
        ["type"] = (int)kind,
        ["lan"] = Profile.Language,
        ["con"] = "",
    }, _ => { });

    static void Call<T>(string service, Dictionary<string, object> content, Action<T?> ended) where T : class =>
        WebTextRequestPost.Request(
            $"{WebURLUtil.Server}/{service}",
            Json.Write(content),
            reply => ended(Json.ReadOrNull<T>(reply.text)),
            _ => ended(null),
            Timeout).Owner.Survive();
}

public enum AdKind { Featured, Banner, More }
