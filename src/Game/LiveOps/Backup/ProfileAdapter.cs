using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>
/// The profile as one JSON document, whose members are these fields in this order. A document that lacks a required member is
/// refused; any other missing member leaves the profile's value unchanged.
/// </summary>
public sealed partial class ProfileAdapter
{
    // These two are always the same: a backup doesn't reveal who the player is, and what he has paid for belongs to the computer.
    public int UserIDType;
    public string userID = "";
    [JsonRequired] public string userName = "", Language = "Chinese";
    [JsonRequired] public bool isLanguageChanged;
    public bool isRated;
    public string? userPhoneNumber = "";
    [JsonRequired] public bool isUserNameChanged, isUserBuy;
    public bool isUserBuyGold;

    [JsonRequired] public int copperOpenTimes, silverOpenTimes, goldOpenTimes;
    [JsonRequired] public int Gold, Cash, Silver;
    public int? Cap;
    [JsonRequired] public int Exp, Energy;
    public string? Gun1Name, Gun2Name, Item1Name, Item2Name;

    [JsonRequired] public int killCount, headshotCount, trebleKillCount, quintupleKillCount, mercilessKillCount;
    [JsonRequired] public int sniperMissionCount, actMissionCount, noHurtMissionCount;
    [JsonRequired] public int pistolHeadshotCount, itemUseCount, specialKillCount, bossKillCount;

    /// <summary>Names and amounts, such as "grenade,4;inject,2".</summary>
    public string? items;
    [JsonRequired] public int[] achivRewardState = [];
    [JsonRequired] public int dailyEnergyCount, dailyCount, dailyHeadshot, dailyRewardUnlockNumber;
    [JsonRequired] public int[] dailyRewardState = new int[Profile.DailyTaskPlaces];
    [JsonRequired] public bool optionChecked, musicEnable = true, soundEnable = true, notificationEnable = true;

    [JsonRequired] public int currentBlock, sniperMissionIndex;
    [JsonRequired] public AdapterGunData[] GunDatas = [];
    [JsonRequired] public AdapterProfileStgData[] StgDatas = [];
    public AdapterProfileStgData[] StgDLCDatas = [];
    public int? dlcBarLevel, dlcMapLevel;
    public int? useGemCount, useGoldCount, moneyMissionCount;

    public string? capExchangeLastDate;
    public int[] capExchangeIndex = [], capExchangeBuyCount = [];
    public int[] giftcodeRewadStatus = [];

    /// <summary>Information for support. Importing a document makes nobody a tester.</summary>
    public bool isUserTester, isWebServerTest;

    /// <summary>Parses and checks a whole document, without changing the profile. Null when it is damaged.</summary>
    public static ProfileAdapter? FromJsonData(string jsonString)
    {
        try
        {
            if (JsonNode.Parse(Json.WithoutByteOrderMark(jsonString)) is not JsonObject members) return null;
            while (true)
            {
                try
                {
                    var read = Json.Read<ProfileAdapter>(members.ToJsonString());
                    return read.IsComplete ? read : null;
                }
                catch (JsonException mistake) when (MemberOf(mistake) is { } name && members.Remove(name))
                {
                    // A required member that was removed makes the next attempt fail.
                }
            }
        }
        catch (Exception error) when (error is JsonException or ArgumentException or InvalidOperationException)
        {
            return null;
        }
    }

    /// <summary>Writes the player's current profile as a document.</summary>
    /// <param name="isForSupport">Whether the document goes to support, and so leaves out the phone number.</param>
    public string ToJsonString(bool isForSupport = false)
    {
        CopyMembers(new(isImport: false));
        (userName, Language) = (Profile.userName, Profile.Language);
        userPhoneNumber = isForSupport ? "" : Profile.userPhoneNumber;
        (Gun1Name, Gun2Name) = (Profile.Gun1Name, Profile.Gun2Name);
        (Item1Name, Item2Name) = (Profile.Item1Name, Profile.Item2Name);
        items = string.Join(';', ProfileItemConfigs.itemDataList.Select(item => $"{item.name},{item.countSafe}"));
        GunDatas = [.. ProfileGunConfigs.allArray.Select(AdapterGunData.Of)];
        StgDatas = [.. Enumerable.Range(0, ProfileStgData.totalMap).Select(AdapterProfileStgData.Of)];
        StgDLCDatas = [.. Enumerable.Range(Constants.DLC_OFFSET, ProfileStgData.totalDlc).Select(AdapterProfileStgData.Of)];
        capExchangeLastDate = Preferences.Get(CapExchange.LastDateKey, "");
        capExchangeIndex = [.. CapExchange.Slots.Select(slot => slot.itemIndex)];
        capExchangeBuyCount = [.. CapExchange.Slots.Select(slot => slot.currentBuyCount)];
        (isUserTester, isWebServerTest) = (Profile.isUserTester, Profile.isWebServerTest);
        return Json.Write(this);
    }

    /// <summary>The name of the member that caused an error, from a path such as "$.StgDLCDatas[1].map".</summary>
    static string? MemberOf(JsonException mistake) => mistake.Path?.Split('.', '[').ElementAtOrDefault(1);
}
