/*
 * Tests the calendar files that decide what the server announces and gives on a day: events,
 * festivals, discounts, daily rewards, news and gifts. Some tests walk the clock through the
 * shipped files, others copy those to a temporary folder, spoil or replace one and start a server
 * on the result. A server reads its files when it is made, so a changed file needs a new server.
 * Mistakes lists what was wrong, and the server goes on with the rest.
 */
using System.Text.Json;

namespace Linxi.Server.Tests;

public sealed class CalendarTests
{
    /// <summary>
    /// Values of a notice's type. Type 0 is used as well, by four notices a day.
    /// </summary>
    const int Festival = 1, Recharge = 2, Consume = 3;

    static readonly string Shipped = Path.Combine(AppContext.BaseDirectory, "Shipped");

    [Fact]
    public void Every_day_of_three_years_has_an_event_and_a_discount()
    {
        using var server = new TestServer(calendar: Shipped);
        var festivals = new HashSet<string>();
        // Days begin at midnight in UTC+8, and AddDays keeps that offset, so the loop ends after
        // 2028-12-31 of that zone.
        for (var day = new DateTimeOffset(2026, 1, 1, 0, 0, 0, TimeSpan.FromHours(8)); day.Year < 2029; day = day.AddDays(1))
        {
            server.Now = day;
            var notices = Read(server, "activity_str").EnumerateArray().ToList();
            // Exactly one event, of either kind, runs on a day, and its message lists four steps.
            var events = notices.Where(notice => Type(notice) is Recharge or Consume).ToList();
            Assert.Single(events);
            Assert.Equal(4, Message(events[0]).GetProperty("value").GetArrayLength());
            Assert.Equal(4, notices.Count(notice => Type(notice) == 0));
            Assert.True(notices.Count(notice => Type(notice) == Festival) <= 1, $"two festivals on {day:d}");
            // Notices shown on the same day must not share an id.
            Assert.Equal(notices.Count, notices.Select(notice => notice.GetProperty("id").GetInt32()).Distinct().Count());
            foreach (string picture in notices.Select(notice => notice.GetProperty("noticeImage").GetString()!))
                Assert.Equal(200, server.Answer("GET", "/qhvcdn/img/" + picture).Status);
            // The set keeps one entry for a festival however many days it lasts, since its name
            // and first day stay the same.
            festivals.UnionWith(notices.Where(notice => Type(notice) == Festival)
                .Select(notice => $"{Message(notice).GetProperty("festvalName")} {First(notice):yyyy-MM-dd}"));

            Assert.NotEqual("{}", server.Get("q?k=lvldbmsg", "shop_discount"));
            bool isWeekend = day.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;
            string added = Read(server, "daily_add_str").GetProperty("rewardString").GetString()!;
            Assert.Contains("energypack", added);
            Assert.Equal(isWeekend, added.Contains("cash"));
        }
        Assert.Equal(23, Read(server, "_CapCode_").GetProperty("items").GetArrayLength());
        Assert.Equal(5, server.Get("q?k=lvldbmsg", "_OneGift_").Split(',').Length);

        // The year 2028 has a leap month before the Mid-Autumn Festival.
        Assert.Equal(
            [
                "chunjie 2026-02-17", "chunjie 2027-02-06", "chunjie 2028-01-26",
                "duanwu 2026-06-17", "duanwu 2027-06-07", "duanwu 2028-05-26",
                "qita 2026-07-18", "qita 2027-07-18", "qita 2028-07-18",
                "shengdan 2026-12-20", "shengdan 2027-12-20", "shengdan 2028-12-20",
                "zhongqiu 2026-09-23", "zhongqiu 2027-09-13", "zhongqiu 2028-10-01",
            ], festivals.Order());
    }

    [Fact]
    public void Each_run_of_an_event_has_its_own_id()
    {
        using var server = new TestServer { Now = new(2026, 2, 16, 0, 0, 0, TimeSpan.FromHours(8)) };
        Assert.Equal([120003, 40000], Ids(server));
        // The next run of the event counts its id up by one, from 120003 to 120004, while the
        // other notice keeps its id.
        server.Now += TimeSpan.FromDays(14);
        Assert.Equal([120004, 40000], Ids(server));
    }

    /// <summary>
    /// "fr-CA" finds the plain "fr". "de" has no text here and an empty header names no language,
    /// so both get English.
    /// </summary>
    [Theory]
    [InlineData("zh-CN", "新闻")]
    [InlineData("fr-CA,en;q=0.5", "Nouvelles")]
    [InlineData("de", "News")]
    [InlineData("", "News")]
    public void A_text_comes_in_the_player_s_language_or_else_in_English(string language, string text)
    {
        using var folder = new TempFolder();
        // A missing file would be a mistake of its own, so the folder gets the full set before one
        // file is replaced.
        foreach (string file in Directory.GetFiles(Shipped)) File.Copy(file, folder[Path.GetFileName(file)]);
        const string Texts = """{ "en": "News", "zh": "新闻", "fr": "Nouvelles" }""";
        folder.Write("news.json", $$"""[{ "title": {{Texts}}, "text": {{Texts}}, "picture": "", "opens": "" }]""");
        using var server = new TestServer(calendar: folder.Path);
        string news = server.Answer("GET", TestServer.Address("q?k=lvldbmsg", "_NewsCode_"), language: language).Text;
        Assert.Equal(text, JsonDocument.Parse(news).RootElement[0].GetProperty("TITLE").GetString());
    }

    [Fact]
    public void All_mistakes_are_told_with_file_and_line()
    {
        using var folder = new TempFolder();
        foreach (string file in Directory.GetFiles(Shipped)) File.Copy(file, folder[Path.GetFileName(file)]);
        folder.Write("daily.json", """
            [
              { "when": { "from": "2026-01-03", "days": 2 }, "reward": "gold" },
              { "when": { "from": "2026-01-03" },
                "reward": "gold,5" },
              { "when": { "lunar": "13-01", "days": 2 }, "reward": "gold,5" },
              { "when": { "yearly": "01-01", "days": 2 }, "rewards": "gold,5" }
            ]
            """);
        // Empty texts are allowed: the count of six below has no place for them.
        const string NoText = """{ "en": "", "zh": "" }""";
        folder.Write("notices.json", $$"""
            [{ "id": 1, "kind": "consume", "when": { "from": "2026-01-05", "days": 7 }, "title": {{NoText}}, "text": {{NoText}},
               "steps": [{ "amount": 50, "reward": "cash,1" }, { "amount": 50, "reward": "cash,2" }] }]
            """);
        folder.Write("gifts.json", "[ { \"code\": \"A\", \"type\": 1 }\n { } ]");

        using var server = new TestServer(calendar: folder.Path);
        var told = server.Server.Mistakes;
        // One bad entry does not hide the next, so daily.json gives four. The files come in the
        // order in which the server checks them, not by name.
        Assert.Equal(6, told.Count);
        Assert.Equal("notices.json(2): the amounts of \"steps\" have to rise", told[0]);
        Assert.StartsWith("daily.json(2): expected a reward", told[1]);
        Assert.Equal("daily.json(3): expected \"days\", at least 1", told[2]);
        Assert.StartsWith("daily.json(5): expected month and day", told[3]);
        Assert.StartsWith("daily.json(6): The JSON property 'rewards' could not be mapped", told[4]);
        Assert.StartsWith("gifts.json(2): ", told[5]);
    }

    [Fact]
    public void A_damaged_or_missing_file_is_named_and_silences_no_other()
    {
        using var folder = new TempFolder();
        foreach (string path in Directory.GetFiles(Shipped)) File.Copy(path, folder[Path.GetFileName(path)]);
        foreach (string path in Directory.GetFiles(folder.Path))
        {
            byte[] sound = File.ReadAllBytes(path), flipped = [.. sound];
            // Flipping the top bit makes any byte break the UTF-8 around it: a plain character
            // becomes a stray byte, and a part of a longer one leaves the others alone.
            flipped[sound.Length / 2] ^= 0x80;
            // In turn: no file at all, an empty one, one cut in half, and one with a broken byte.
            foreach (byte[]? damaged in new[] { null, [], sound[..(sound.Length / 2)], flipped })
            {
                File.Delete(path);
                if (damaged != null) File.WriteAllBytes(path, damaged);
                using var server = new TestServer(calendar: folder.Path);
                Assert.StartsWith(Path.GetFileName(path), server.Server.Mistakes[0]);
                // The daily reward has to work even when daily.json is the damaged file.
                Assert.Equal("done", server.Get("i?k=dlyrwd", TestServer.Player, "today"));
                // The answers are not compared, so this fails only if a request throws.
                foreach (var row in RequestTable.Rows) server.Answer(row.Method, row.Target, row.Body, row.Claim);
            }
            // With the sound bytes back, the next round has one damaged file again, and
            // Mistakes[0] can only name that one.
            File.WriteAllBytes(path, sound);
        }
        Assert.Empty(new TestServer(calendar: folder.Path).Server.Mistakes);
    }

    [Fact]
    public void A_file_of_a_later_folder_hides_only_its_namesake_and_an_unknown_item_in_a_sale_is_a_mistake()
    {
        using var folder = new TempFolder();
        // Seven days repeated every seven leave no gap, so the sale is on at whatever time the
        // server runs, provided it is after 2025-01-06.
        void Sell(string item) => folder.Write("discounts.json", $$"""
            [{ "id": "mine", "when": { "from": "2025-01-06", "days": 7, "every": 7 }, "items": { "{{item}}": 0.5 } }]
            """);
        Sell("grenade");
        using (var server = new GameServer(new(Shipped, folder.Path)))
        {
            string Get(string what) => server.Answer(new("GET", TestServer.Address("q?k=lvldbmsg", what))).Text;
            Assert.Contains("\"GRENADE\":\"0.5\"", Get("shop_discount"));
            // The notices still come from the shipped folder, as the later one holds only
            // discounts.json.
            Assert.NotEqual("[]", Get("activity_str"));
        }
        // The misspelt item is meant: no such item exists, so the sale must be reported.
        Sell("greande");
        using var mistaken = new GameServer(new(Shipped, folder.Path));
        Assert.StartsWith("discounts.json(1)", Assert.Single(mistaken.Mistakes));
    }

    static int[] Ids(TestServer server) =>
        [.. Read(server, "activity_str").EnumerateArray().Select(notice => notice.GetProperty("id").GetInt32())];

    static JsonElement Read(TestServer server, string name) => JsonDocument.Parse(server.Get("q?k=lvldbmsg", name)).RootElement;

    static int Type(JsonElement notice) => notice.GetProperty("type").GetInt32();

    static JsonElement Message(JsonElement notice) => JsonDocument.Parse(notice.GetProperty("msg").GetString()!).RootElement;

    static DateTimeOffset First(JsonElement notice)
    {
        // "time" joins its moments with "_", and the first is the start, in Unix milliseconds.
        string start = Message(notice).GetProperty("time").GetString()!.Split('_')[0];
        // Without the offset, midnight in UTC+8 would print as the day before: 2026-02-17 00:00 is
        // 16:00 on the 16th in UTC.
        return DateTimeOffset.FromUnixTimeMilliseconds(long.Parse(start)).ToOffset(TimeSpan.FromHours(8));
    }
}
