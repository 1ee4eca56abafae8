using Microsoft.Data.Sqlite;

namespace Linxi.Server;

/// <summary>
/// The game server: keeps the time and the calendar, and grants claims only once. Runs inside the game or behind HTTP.
/// Thread-safe: requests are handled one at a time, each in its own transaction.
/// </summary>
public sealed partial class GameServer : IDisposable
{
    const int LongestBody = 4 << 10, LongestBackup = 128 << 10;
    const string Backup = "POST i prodata";

    static readonly string[] SensitiveRoutes =
        ["GET q gift", "GET q prodata", Backup, "POST /ads-server/getGift", "POST /verify/id"];

    readonly ServerOptions options;
    readonly Database database;
    readonly Visits visits;
    readonly Leaderboards boards;
    readonly PackedBundles bundles;
    readonly StaticFiles staticFiles;
    readonly Dictionary<string, Func<RequestContext, string?>> routes = [];

    public GameServer(ServerOptions options)
    {
        this.options = options;
        var calendar = new CalendarFolder(options.Calendar);
        var switches = new Switches(calendar);
        AddCalendar(calendar, switches);
        AddAdverts(new(calendar));
        var activities = new Activities(calendar);
        string[] forbiddenWords = calendar.ReadWords("badwords.txt");
        Mistakes = calendar.Mistakes;

        database = Database.Open(options.Database, options.LargestDatabase);
        bundles = new(options.Database == null ? null : options.Database + ".bundles");
        staticFiles = new StaticFiles(calendar.Pictures, options.Bundles, bundles);
        visits = new(database);
        var receipts = new Receipts(database);
        var players = new Players(database, forbiddenWords);
        AddRewards(new(database), new(database), receipts);
        boards = new(database, activities);
        AddActivities(activities, players, receipts);
        AddPlayers(players, new(database), new(database));
        AddRealNames(new(database, switches));
    }

    /// <summary>What is wrong in the calendar, with file and line. The server can run, but does without those entries.</summary>
    public IReadOnlyList<string> Mistakes { get; }

    /// <summary>Whether a request could be used to guess codes or numbers, or stores much. A host limits them strictly.</summary>
    public static bool IsSensitive(string method, string target) => SensitiveRoutes.Contains(Address.Of(method, target).Route);

    /// <summary>Whether a request downloads a bundle. A host allows each client only a few at a time.</summary>
    public static bool IsDownload(string method, string target) =>
        Address.Of(method, target).Path.StartsWith(StaticFiles.Bundles, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Answers a request. A refusal is "error" and a reason, with status 200. After any other
    /// status but 404 the client should try again later.
    /// </summary>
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
                var context = new RequestContext(request, address, options.Time.GetUtcNow());
                visits.MakeRoom(context.Now);
                using var change = database.Begin();
                long changes = database.Changes;
                string? text = context.Run(handler);
                if (context.Visitor is { } player)
                {
                    bool hasChanges = database.Changes > changes;
                    if (hasChanges && !visits.IsKnown(player) && !request.AllowsNewcomer())
                        return Reply.Of("too many new players", 429);
                    visits.Note(player, context.Now, hasChanges, hasPaid: context.Payer != null);
                }
                change.Commit();
                return text == null ? Reply.Of("unknown", 404) : Reply.Of(text);
            }
        }
        catch (SqliteException fault)
        {
            // The disk may be full or failing. The game tries again later.
            Report($"{address.Route}: {fault.Message}");
            return Reply.Of("unavailable", 503);
        }
    }

    /// <summary>Takes everybody of that name off all boards.</summary>
    /// <returns>The number of rows.</returns>
    public long RemoveFromBoards(string name)
    {
        lock (database)
        {
            using var change = database.Begin();
            long rows = boards.Remove(name);
            change.Commit();
            return rows;
        }
    }

    void Report(string fault)
    {
        try
        {
            options.Log(fault);
        }
        catch (IOException)
        {
            // The log may lie on the same full disk.
        }
    }

    public void Dispose()
    {
        database.Dispose();
        bundles.Dispose();
    }
}
