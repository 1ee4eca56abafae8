using System.Text.Json;
using Linxi.Server;

namespace Linxi.Game.Tests;

/// <summary>What the shipped server offers on each day of three years is in the game.</summary>
public sealed class CalendarContentTests : IDisposable
{
    const int Days = 3 * 365;

    readonly GameRun run = new();
    readonly Calendar calendar = new();
    readonly GameServer server;

    public CalendarContentTests() =>
        server = new(new(Path.Combine(GameSetup.Options().ContentFolders[0], "server")) { Time = calendar });

    public void Dispose()
    {
        server.Dispose();
        run.Dispose();
    }

    string Ask(string key, string parameter = "") =>
        server.Answer(new("GET", new Uri(WebURLUtil.Address(WebURLUtil.MAIN_SERVER, key, parameter)).PathAndQuery)).Text;

    string Switch(string name) => Ask("q?k=lvldbmsg&para=", name);

    [Fact]
    public void Every_reward_weapon_stage_and_picture_exists()
    {
        Profile.LoadAll();
        var rewards = new HashSet<string>();
        var pictures = new HashSet<string>();
        for (int day = 0; day < Days; day++, calendar.Now += TimeSpan.FromDays(1))
        {
            NoticeDatas.ApplicationLaunchTime = NoticeDatas.GetApplicationDate(long.Parse(Ask("q?k=time")));
            Assert.True(NoticeDatas.MapJson(Switch("activity_str")));
            Assert.All(NoticeDatas.dataList, notice => Assert.True(notice.IsTimeStarted() && notice.IsTimeValid()));
            pictures.UnionWith(NoticeDatas.dataList.Select(notice => notice.noticeImage));
            rewards.UnionWith(NoticeDatas.msgObjectDict.Values.OfType<NoticeData_Steps>()
                .SelectMany(steps => steps.value).Select(step => step.Reward));
            Assert.DoesNotContain(-1, NoticeDatas.GetFestivalPackageNames().Select(NoticeDatas.GetFestivalPackageIndex));
            rewards.Add(Parse(Switch("daily_add_str")).GetProperty("rewardString").GetString()!);
            Assert.NotNull(DiscountData.MapJson(Switch("shop_discount")));
            CheckActivities(rewards);
        }
        var offers = Parse(Switch("_CapCode_")).GetProperty("items").EnumerateArray();
        rewards.UnionWith(offers.Select(offer => offer.GetProperty("R").GetString()!));

        foreach (string reward in rewards) Profile.Grant(reward);
        foreach (string picture in pictures)
            DownloadedImage.Verify(server.Answer(new("GET", new Uri(WebURLUtil.ImageServer + picture).AbsolutePath)).Body);
        Assert.Empty(run.Warnings);
        Assert.True(rewards.Count > 20 && pictures.Count >= 10);
    }

    void CheckActivities(HashSet<string> rewards)
    {
        string[] weapons = [.. ProfileGunConfigs.allArray, .. Enum.GetNames<GunType>(), "All"];
        foreach (var id in Parse(Ask("q?k=activityInfo")).EnumerateArray())
        {
            var activity = Parse(Ask("q?k=actInfo&para=", id.GetString()!));
            Assert.Contains(activity.GetProperty("WEAPON_ID").GetString(), weapons);
            Assert.True(Bundles.IsCached("_Scene" + activity.GetProperty("SCENE_ID").GetString()));
            Assert.True(Bundles.IsCached(activity.GetProperty("STAGE_FILE_ID").GetString()!));
            foreach (string list in new[] { "MILESTONE_REWARDS_INFOS", "RANK_REWARDS_INFOS" })
                foreach (var row in activity.GetProperty(list).EnumerateArray())
                    for (int i = 1; i <= 4; i++)
                        rewards.Add($"{row.GetProperty($"rwd{i}Type")},{row.GetProperty($"rwd{i}Info")}".Trim(','));
        }
    }

    static JsonElement Parse(string json) => JsonDocument.Parse(json).RootElement;

    sealed class Calendar : TimeProvider
    {
        public DateTimeOffset Now = new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
