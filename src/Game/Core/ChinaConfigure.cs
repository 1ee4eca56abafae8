using System.Text.Json;

namespace Linxi.Game;

/// <summary>The settings of this edition, read from the file "wynconfig.txt" on first use.</summary>
public static class ChinaConfigure
{
    public const string CommonChannel = "qhvdCH", PackageName = "com.tallowind.qhvd";

    const string FileName = "wynconfig";
    const decimal HighestPriceWithoutThirdParty = 30;

    public static ConfigData data => field ??= Read();

    public static string GameName => data.GameName != "" ? data.GameName : WordResources.GetWord("game_title");
    public static string VersionName => data.VersionName != "" ? data.VersionName : Constants.VERSION;
    public static string Channel => data.Channel;
    public static string wxCode => data.wxCode;
    public static bool HaveThirdPartPay => data.haveThirdPay;
    public static bool HaveCoward => data.haveCoward;
    public static bool HaveQQ => data.haveQQ;
    public static bool HaveWeiXin => data.haveWeiXin;
    public static bool HaveShare => data.haveShare;
    public static bool HaveMoreGame => data.haveMoreGame;

    /// <summary>Whether this edition accepts a single payment of this many yuan.</summary>
    public static bool CanCharge(decimal price) => HaveThirdPartPay || price <= HighestPriceWithoutThirdParty;

    /// <summary>Reads the settings at startup, so that a mistake in the file stops the game there.</summary>
    public static void CheckLoad() => _ = data;

    static ConfigData Read()
    {
        string text = Assets.Get<TextAsset>(FileName)?.Text ?? "";
        try
        {
            var settings = string.IsNullOrWhiteSpace(text) ? new() : Json.Read<ConfigData>(text);
            CheckServer("server", settings.server);
            CheckServer("testServer", settings.testServer);
            return settings;
        }
        catch (JsonException mistake)
        {
            throw new StartFailure(
                $"The file {FileName}.txt cannot be read: there is a mistake in line {mistake.LineNumber + 1}.",
                $"无法读取文件 {FileName}.txt：第 {mistake.LineNumber + 1} 行有错误。");
        }
    }

    static void CheckServer(string key, string address)
    {
        if (address == "" || Requests.IsAllowed(address)) return;
        throw new StartFailure(
            $"The {key} \"{address}\" in {FileName}.txt cannot be used: it has to be an https address, or http in this machine or a "
                + "private network.",
            $"{FileName}.txt 中的 {key}“{address}”无法使用：只能是 https 地址，或本机、内网的 http 地址。");
    }
}
