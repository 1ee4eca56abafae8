using Microsoft.Data.Sqlite;

namespace Linxi.Server;

/// <summary>
/// Keeps the time, the calendar, and what a player may claim once. Runs inside the game or behind HTTP. Thread-safe:
/// requests are handled one at a time, each in a transaction of its own.
/// </summary>
public sealed class GameServer : IDisposable
{
    const int LongestBody = 4 << 10, LongestBackup = 128 << 10;
    const string Backup = "POST i prodata";

    static readonly string[] BruteForceTargets =
        ["GET q gift", "GET q prodata", Backup, "POST /ads-server/getGift", "POST /verify/id"];

    readonly ServerOptions options;
    readonly Database database;
    readonly StaticFiles staticFiles;
    readonly Dictionary<string, Func<RequestContext, string?>> routes;

    public GameServer(ServerOptions options)
    {
        this.options = options;
        var calendar = new CalendarFolder(options.Calendar);
        var switches = new Switches(calendar);
        var notices = new Notices(calendar);
        var news = new News(calendar);
        var discounts = new Discounts(calendar);
        var extras = new DailyExtras(calendar);
        var caps = new CapOffers(calendar, switches);
        var gifts = new Gifts(calendar, options.OperatorCodes);
        var adverts = new Adverts(calendar);
        var activities = new Activities(calendar);
        calendar.ThrowMistakes();

        database = Database.Open(options.Database);
        staticFiles = new StaticFiles(calendar.Pictures, options.Bundles);
        var receipts = new Receipts(database);
        var players = new Players(database);
        var daily = new DailyReward(database);
        var card = new MonthCard(database);
        var boards = new Leaderboards(database, activities);
        var progress = new Progress(database, activities, boards, players);
        var ranks = new RankRewards(activities, boards, progress);
        var backups = new Backups(database);
        var log = new ClientLog(database);
        var realNames = new RealNames(database, switches);

        routes = new()
        {
            ["GET q time"] = context => context.Now.ToString(),
            ["GET q test"] = _ => Reply.Done,
            ["POST i test"] = context => context.Text,
            ["GET q lvldbmsg"] = context => context.Parameter switch
            {
                "activity_str" => notices.Read(context),
                "shop_discount" => discounts.Read(context),
                "daily_add_str" => extras.Read(context),
                "_NewsCode_" => news.Read(context),
                "_CapCode_" => caps.Read(),
                "_OneGift_" => gifts.TypesThatWorkOnce(),
                var name => switches.Read(name),
            },

            ["GET q dlyrwd"] = daily.Read,
            ["GET i dlyrwd"] = receipts.Once(daily.Claim),
            ["GET q recordmcard"] = card.Read,
            ["POST i buymcard"] = receipts.Once(card.Buy),
            ["POST q rewardmcard"] = receipts.Once(card.Claim),
            ["GET q gift"] = context => gifts.Read(context.Parameter),

            ["GET q activityInfo"] = activities.List,
            ["GET q actInfo"] = activities.Describe,
            ["GET q record"] = progress.Read,
            ["GET i cd"] = progress.Start,
            ["POST i uldsc"] = progress.Finish,
            ["POST i msrwd"] = receipts.Once(progress.ClaimMilestone),
            ["GET q rk"] = boards.Current,
            ["GET q prk"] = boards.Previous,
            ["GET q trk"] = boards.AllTime,
            ["GET q slftrk"] = boards.OwnAllTime,
            ["GET q playerNum"] = boards.PlayerNumber,
            ["GET q playerPreInfo"] = ranks.Read,
            ["GET i urwd"] = receipts.Once(ranks.Claim),
            ["GET playerinfo.json"] = _ => RankRewards.Summary(),

            ["POST i addPlayer"] = players.SetName,
            ["GET q checkaccount"] = context => Backups.CheckPhone(context.Parameter),
            [Backup] = backups.Save,
            ["GET q prodata"] = backups.Read,
            ["POST i paidInfo"] = log.Keep("paid"),
            ["POST i upinfo"] = log.Keep("report"),
            ["POST i shopping"] = log.Keep("shopping"),

            ["POST /verify/id"] = realNames.Verify,
            ["POST /check/qh"] = realNames.Check,
            ["POST /uploaddata/qh"] = log.KeepSession,

            ["GET /ads-server/housead"] = _ => adverts.Settings(),
            ["POST /ads-server/loadBannerads"] = adverts.Banners,
            ["POST /ads-server/getGift"] = context => gifts.Read(Json.Field(context.Text, "code")),
            ["POST /ads-server/submitClick"] = _ => Reply.Done,
            ["POST /gamebox-server/loadads"] = adverts.FirstPage,
        };
    }

    /// <summary>Whether codes or numbers could be guessed with many such requests. A host limits them strictly.</summary>
    public static bool IsBruteForceTarget(string method, string target) =>
        BruteForceTargets.Contains(Address.Of(method, target).Route);

    /// <summary>A refusal is "error" and a reason, with status 200. After any other status but 404, ask again later.</summary>
    public Reply Answer(Request request)
    {
        var address = Address.Of(request.Method, request.Target);
        if (request.Method == "GET" && staticFiles.Find(address.Path) is { } file) return file;
        if (!routes.TryGetValue(address.Route, out var handler)) return Reply.Of("unknown", 404);
        int longest = address.Route == Backup ? LongestBackup : LongestBody;
        if (request.Body.Length > longest) return Reply.Of("error the body is too long");
        try
        {
            lock (database)
            {
                using var change = database.Begin();
                var context = new RequestContext(request, address, options.Time.GetUtcNow());
                string? text = context.Run(handler);
                change.Commit();
                return text == null ? Reply.Of("unknown", 404) : Reply.Of(text);
            }
        }
        catch (SqliteException fault)
        {
            // A full or failing disk: the game asks again later.
            options.Log($"{address.Route}: {fault.Message}");
            return Reply.Of("unavailable", 503);
        }
    }

    public void Dispose() => database.Dispose();
}
