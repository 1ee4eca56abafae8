/*
 * Fills the routes dictionary while the constructor runs; Answer later looks up each request's
 * route there and runs the handler inside its lock and transaction. A handler's text becomes the
 * reply, and null becomes a 404. The constructor's order matters: AddCalendar runs before the
 * database is opened, and AddActivities reads the boards field, which must be set by then.
 */
namespace Linxi.Server;

// Maps routes to their handlers. A route is the method, the kind of request and its key, or the method and the path.
public sealed partial class GameServer
{
    /// <summary>
    /// The database field is still null here, so a feature that stores something has to be
    /// registered in a later method.
    /// </summary>
    void AddCalendar(CalendarFolder calendar, Switches switches)
    {
        var notices = new Notices(calendar);
        var news = new News(calendar);
        var discounts = new Discounts(calendar);
        var extras = new DailyExtras(calendar);
        var caps = new CapOffers(calendar, switches);
        var gifts = new Gifts(calendar, options.OperatorCodes);

        routes["GET q time"] = context => context.Now.ToString();
        routes["GET q test"] = _ => Reply.Done;
        routes["POST i test"] = context => context.Text;
        // One route serves many texts, chosen by the parameter. Names not listed here fall through
        // to the switches, where an unknown one gives null and so a 404; a switch named like a
        // case above it is never reached.
        routes["GET q lvldbmsg"] = context => context.Parameter switch
        {
            "activity_str" => notices.Read(context),
            "shop_discount" => discounts.Read(context),
            "daily_add_str" => extras.Read(context),
            "_NewsCode_" => news.Read(context),
            "_CapCode_" => caps.Read(),
            "_OneGift_" => gifts.TypesThatWorkOnce(),
            var name => switches.Read(name),
        };
        routes["GET q gift"] = context => gifts.Read(context.Parameter);
        routes["POST /ads-server/getGift"] = context => gifts.Read(Json.Field(context.Text, "code"));
    }

    void AddAdverts(Adverts adverts)
    {
        routes["GET /ads-server/housead"] = _ => adverts.Settings();
        routes["POST /ads-server/loadBannerads"] = adverts.Banners;
        routes["POST /ads-server/submitClick"] = _ => Reply.Done;
        routes["POST /gamebox-server/loadads"] = adverts.FirstPage;
    }

    void AddRewards(DailyReward daily, MonthCard card, Receipts receipts)
    {
        routes["GET q dlyrwd"] = daily.Read;
        routes["GET i dlyrwd"] = receipts.Once(daily.Claim);
        routes["GET q recordmcard"] = card.Read;
        // Paying is the outer wrapper, so Payer is set before the inner handlers run. Answer
        // passes that on to Visits.Note, and a player marked as paid is kept for 365 days of
        // absence instead of 30.
        routes["POST i buymcard"] = Visits.Paying(receipts.Once(card.Buy));
        // The kind doesn't tell whether a handler writes: this claim changes the card although its
        // route has a "q".
        routes["POST q rewardmcard"] = receipts.Once(card.Claim);
    }

    void AddActivities(Activities activities, Players players, Receipts receipts)
    {
        // Both progress routes and rank rewards work on this one instance, so it has to be created
        // first.
        var progress = new Progress(database, activities, boards, players, options.TakesEarlyScores);
        var ranks = new RankRewards(activities, boards, progress);

        routes["GET q activityInfo"] = activities.List;
        routes["GET q actInfo"] = activities.Describe;
        routes["GET q record"] = progress.Read;
        routes["GET i cd"] = progress.Start;
        routes["POST i uldsc"] = progress.Finish;
        routes["POST i msrwd"] = receipts.Once(progress.ClaimMilestone);
        routes["GET q rk"] = boards.Current;
        routes["GET q prk"] = boards.Previous;
        routes["GET q trk"] = boards.AllTime;
        routes["GET q slftrk"] = boards.OwnAllTime;
        routes["GET q playerNum"] = boards.PlayerNumber;
        routes["GET q playerPreInfo"] = ranks.Read;
        routes["GET i urwd"] = receipts.Once(ranks.Claim);
        routes["GET playerinfo.json"] = _ => RankRewards.Summary();
    }

    void AddPlayers(Players players, Backups backups, ClientLog log)
    {
        routes["POST i addPlayer"] = players.SetName;
        routes["GET q checkaccount"] = context => Backups.CheckPhone(context.Parameter);
        // Answer compares the route with the same constant to allow 128 KiB instead of 4 KiB.
        routes[Backup] = backups.Save;
        routes["GET q prodata"] = backups.Read;
        routes["POST i paidInfo"] = Visits.Paying(log.Keep("paid"));
        routes["POST i upinfo"] = log.Keep("report");
        routes["POST i shopping"] = log.Keep("shopping");
        routes["POST /uploaddata/qh"] = log.KeepSession;
    }

    void AddRealNames(RealNames realNames)
    {
        // With verifySeconds at 5, Verify answers with a ticket, and Check repeats that ticket
        // until 5000 ms have passed, then returns "pi". At 0, Verify returns "pi" itself and
        // stores no ticket.
        routes["POST /verify/id"] = realNames.Verify;
        routes["POST /check/qh"] = realNames.Check;
    }
}
