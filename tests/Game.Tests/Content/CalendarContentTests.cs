/*
 * Runs the server inside the test, moves its clock on day by day and reads its answers with the
 * game's own parsers. Rewards and picture names are gathered in two sets during that walk, because
 * most of the work on them is needed only once. After the loop each reward is granted to the
 * profile and each picture is fetched and verified. CheckNews and CheckActivities do the same
 * gathering for their part of a day, so they must run before that last step.
 */
using System.Text.Json;
using Linxi.Server;

namespace Linxi.Game.Tests;

/// <summary>Checks that the game has everything that the shipped server offers on each day of three years.</summary>
public sealed class CalendarContentTests : IDisposable
{
    /// <summary>
    /// Counts years of 365 days. One of the three is a leap year, so the walk stops one day short
    /// of its end.
    /// </summary>
    const int Days = 3 * 365;

    readonly GameRun run = new();
    readonly Calendar calendar = new();
    readonly GameServer server;

    /// <summary>
    /// The server gets the calendar as its clock, so moving calendar.Now changes the day for all
    /// later answers. The run is a field and exists before this body asks for the content folder.
    /// </summary>
    public CalendarContentTests() =>
        server = new(new(Path.Combine(GameSetup.Options().ContentFolders[0], "server")) { Time = calendar });

    /// <summary>
    /// Releases in the reverse order of creation, the server before the run.
    /// </summary>
    public void Dispose()
    {
        server.Dispose();
        run.Dispose();
    }

    /// <summary>
    /// Lets the game build the full address and then passes only path and query to the server
    /// object, so no network is involved and a wrongly built address would show up here.
    /// </summary>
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
            // Gives the game the server's time for the simulated day before the notices are read
            // and judged by their start and end.
            NoticeDatas.ApplicationLaunchTime = NoticeDatas.GetApplicationDate(long.Parse(Ask("q?k=time")));
            Assert.True(NoticeDatas.MapJson(Switch("activity_str")));
            Assert.All(NoticeDatas.dataList, notice => Assert.True(notice.IsTimeStarted() && notice.IsTimeValid()));
            // The ids have to differ within one day, though the same notice may return on another.
            Assert.Equal(NoticeDatas.dataList.Count, NoticeDatas.dataList.DistinctBy(notice => notice.id).Count());
            pictures.UnionWith(NoticeDatas.dataList.Select(notice => notice.noticeImage));
            rewards.UnionWith(NoticeDatas.msgObjectDict.Values.OfType<NoticeData_Steps>()
                .SelectMany(steps => steps.value).Select(step => step.Reward));
            // Subset takes the allowed set first: each festival package that the notices name must
            // have a row in the package table.
            Assert.Subset(PackageDatas.alllist.Select(row => row.festivalName).ToHashSet(),
                NoticeDatas.GetFestivalPackageNames().ToHashSet());
            rewards.Add(Parse(Switch("daily_add_str")).GetProperty("rewardString").GetString()!);
            Assert.NotNull(DiscountData.MapJson(Switch("shop_discount")));
            CheckActivities(rewards);
            CheckNews(pictures);
        }
        var offers = Parse(Switch("_CapCode_")).GetProperty("items").EnumerateArray();
        rewards.UnionWith(offers.Select(offer => offer.GetProperty("R").GetString()!));

        // Runs after the walk, when the sets are complete. Complaints are looked for in
        // run.Warnings below.
        foreach (string reward in rewards) Profile.Grant(reward);
        foreach (string picture in pictures)
            DownloadedImage.Verify(server.Answer(new("GET", new Uri(WebURLUtil.ImageServer + picture).AbsolutePath)).Body);
        Assert.Empty(run.Warnings);
        // Keeps the test from passing on empty answers, for which the checks above would have
        // nothing to examine.
        Assert.True(rewards.Count > 20 && pictures.Count >= 10);
    }

    /// <summary>Checks that everybody has at least five news, and that each leads somewhere.</summary>
    void CheckNews(HashSet<string> pictures)
    {
        var news = Json.Read<NewsData[]>(Switch("_NewsCode_"));
        pictures.UnionWith(news.Select(entry => entry.IMG));
        // Offers of packages do not count towards the five, so there must be enough news without
        // them.
        Assert.True(news.Count(entry => entry.IsTopical && entry.Offer is not { Goods: StoreGoods.Package }) >= 5);
        // An offer only has to be resolved. Other entries need a URL of two parts split at the
        // colon, "gun" or "item" and a name the game knows, and any other form fails with the URL
        // as the message.
        Assert.All(news, entry => Assert.True(entry.IsOffer ? entry.Offer != null : entry.URL.Split(':') switch
        {
            ["gun", var gun] => ProfileGunConfigs.IsAvailable(gun),
            ["item", var item] => ProfileItemConfigs.GetItemData(item) != null,
            _ => false,
        }, entry.URL));
    }

    void CheckActivities(HashSet<string> rewards)
    {
        // An activity may name a single weapon, a whole type of gun or "All", so the three sources
        // are joined.
        string[] weapons = [.. ProfileGunConfigs.allArray, .. Enum.GetNames<GunType>(), "All"];
        foreach (var id in Parse(Ask("q?k=activityInfo")).EnumerateArray())
        {
            var activity = MissionActData.MapJson(Ask("q?k=actInfo&para=", $"{id}"), Ask("q?k=record&para=", $"{id}_somebody"))!;
            Assert.Contains(activity.WEAPON_ID, weapons);
            // Bundles holds several names separated by commas, and the name is repeated as the
            // message so that a failure tells which one is missing.
            Assert.All(activity.Bundles.Split(','), bundle => Assert.True(Bundles.IsCached(bundle), bundle));
            Assert.NotNull(Assets.Locate($"bundles/{activity.ScriptBundle}/{activity.Config.configureName}", ".xml"));
            Assert.All([activity.Config.TitleKey, activity.ACT_DESCRIBE],
                word => Assert.NotEqual("", WordResources.GetWord(word)));
            Assert.InRange(activity.MILESTONE_REWARDS_INFOS.Count, 5, 8);
            Assert.All(activity.MILESTONE_REWARDS_INFOS, milestone => Assert.Contains("cap", $"{milestone}"));
            // The rewards are taken in their text form and added to the caller's set, which means
            // that they are granted along with the others at the end.
            rewards.UnionWith([.. activity.MILESTONE_REWARDS_INFOS.Select(row => $"{row}"),
                .. activity.RANK_REWARDS_INFOS.Select(row => $"{row}")]);
        }
    }

    static JsonElement Parse(string json) => JsonDocument.Parse(json).RootElement;

    /// <summary>
    /// A clock that stands still until the test moves it, so that all answers within one turn of
    /// the loop belong to the same moment.
    /// </summary>
    sealed class Calendar : TimeProvider
    {
        /// <summary>
        /// Starts at noon in UTC and moves by whole days, so each day is looked at from its middle
        /// and not from its edge.
        /// </summary>
        public DateTimeOffset Now = new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
