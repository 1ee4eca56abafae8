/*
 * Follows a month card through purchase, daily gifts, renewal, lost answers, kills and changes of
 * server. Start begins a run on the shared save folder and waits until the card is loaded; Buy and
 * Take then act on it through MonthCardController. The number of gifts due is the days begun since
 * the purchase, up to the card's total, less those taken. Because the built-in server keeps its
 * database in the save folder, tests can delete or move those files between runs to stand for
 * another server. The last test does the buying through the menu.
 */
using Linxi.Desktop;
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

public sealed class MonthCardTests : IDisposable
{
    /// <summary>
    /// Gems paid at once for a purchase, and gems for each daily gift: a full card brings 300 + 30
    /// * 30 = 1200.
    /// </summary>
    const int Bonus = 300, Gift = 30;

    // Midnight in China.
    static readonly DateTime FirstDay = new(2026, 3, 1, 16, 0, 0, DateTimeKind.Utc);

    readonly TempFolder save = new();
    HeadlessRun? run;

    /// <summary>
    /// A property, because a new run can bring a new object. A kept reference could show the card
    /// of the run before.
    /// </summary>
    static MonthCardLocalData Card => MonthCardController.localData;

    public void Dispose()
    {
        run?.Dispose();
        save.Dispose();
    }

    /// <summary>Starts the game again. What was killed leaves behind what was on the disk.</summary>
    HeadlessRun Start(DateTime when, HttpMessageHandler server, bool isKilled = false)
    {
        // Ending a run in the normal way may still write the save. The bytes are read before that
        // and put back after it, so the next run finds what a kill would have left.
        byte[] left = isKilled ? File.ReadAllBytes(save[SaveFile.Name]) : [];
        run?.Dispose();
        if (isKilled) File.WriteAllBytes(save[SaveFile.Name], left);
        run = new HeadlessRun(GameSetup.Options() with { SaveFolder = save.Path, WebHandler = server, StartDate = when });
        Profile.LoadAll();
        var services = new SceneObject("services");
        services.Add(new Outbox());
        services.Add(new MonthCardController());
        // The services have to be in the scene before loading starts. The wait gives the tests a
        // card that is settled.
        MonthCardController.LoadData();
        run.Until(() => MonthCardController.isLoaded);
        return run;
    }

    void Buy()
    {
        bool isEnded = false;
        MonthCardController.BuyCard(() => isEnded = true);
        // A purchase may ask in a box or end without one, so either lets the test go on.
        run!.Until(() => isEnded || Boxes.Open.Count > 0);
        Boxes.Open.FirstOrDefault()?.Accept();
        run.Until(() => isEnded);
        run.Play(5);
    }

    void Take()
    {
        MonthCardController.RecieveCard(() => { });
        run!.Play(1);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void It_pays_all_its_gems_through_35_days_of_lost_messages_kills_and_missed_days(int seed)
    {
        var chance = new Random(seed);
        int gems = 0;
        bool isBought = false;
        for (int day = 0; day < 35; day++)
        {
            // About a quarter of the days are missed. The first is kept for the purchase and the
            // last for taking whatever is left.
            if (day > 0 && day < 34 && chance.Next(4) == 0) continue;
            // A day starts at 19:00 at the latest and its restarts add less than two hours, so
            // play doesn't run past midnight and the limit on gems below holds.
            var morning = FirstDay.AddDays(day).AddHours(chance.Next(20));
            Start(morning, Lossy(), isKilled: day > 0);
            if (day == 0) gems = Profile.Gold;
            for (int attempt = 0; attempt < 60 && (!isBought || Card.Remaining > 0); attempt++)
            {
                if (!isBought)
                {
                    Buy();
                    // The bonus shows that the purchase went through. Without it, the next attempt
                    // buys again.
                    isBought = Profile.Gold == gems + Bonus;
                }
                else if (MonthCardController.canReceiveNumber > 0) MonthCardController.RecieveCard(() => { });
                run!.Play(chance.Next(1, 70));
                if (chance.Next(3) == 0) Start(morning.AddMinutes(2 * attempt), Lossy(), isKilled: true);
                // Leaves early on some days, but not while a gift is due or a claim is open.
                if (MonthCardController.canReceiveNumber == 0 && MonthCardController.OpenClaim == null && chance.Next(3) == 0)
                    break;
            }
            // Checked after each day played, to catch a gift paid twice or too soon. On day 4 at
            // most 300 + 5 * 30 = 450 gems may have come.
            Assert.InRange(Profile.Gold, gems, gems + Bonus + Gift * Math.Min(day + 1, 30));
        }
        Assert.Equal((gems + Bonus + 30 * Gift, 0), (Profile.Gold, Card.totalCount));

        // The losses draw on the same seeded generator as the test, so a seed repeats the whole
        // course.
        HttpMessageHandler Lossy() => new LossyConnection(chance) { InnerHandler = new BuiltInServer() };
    }

    [Fact]
    public void Missed_days_wait_midnight_brings_the_next_gift_and_a_renewal_adds_thirty()
    {
        // A day before FirstDay, also at midnight in China. The first gift is due at once.
        Start(FirstDay.AddDays(-1), new BuiltInServer());
        Buy();
        Assert.Equal((1, 30, 30), (MonthCardController.canReceiveNumber, Card.Remaining, Card.totalCount));
        Take();
        Assert.Equal((0, 29), (MonthCardController.canReceiveNumber, Card.Remaining));

        Start(FirstDay.AddSeconds(-20), new BuiltInServer());
        // The run begins 20 seconds before midnight and crosses it while playing. The new gift has
        // to appear without a restart.
        run!.Play(21);
        Assert.Equal(1, MonthCardController.canReceiveNumber);

        Start(FirstDay.AddDays(5), new BuiltInServer());
        // Gifts are due for FirstDay and the five days after it. The renewal then adds 30 to the
        // 29 remaining, but makes none of them due sooner.
        Assert.Equal(6, MonthCardController.canReceiveNumber);
        Buy();
        Assert.Equal((6, 59, 60), (MonthCardController.canReceiveNumber, Card.Remaining, Card.totalCount));
    }

    [Fact]
    public void A_clock_that_was_ahead_delays_no_gift_for_longer_than_those_it_brought_forward()
    {
        Start(FirstDay.AddYears(1), new BuiltInServer());
        Buy();
        Take();
        Start(FirstDay, new BuiltInServer());
        run!.Step();
        // The gift taken a year ahead counts for today, so nothing is due. One day later the next
        // gift must be there, not a year later.
        Assert.Equal((0, 29), (MonthCardController.canReceiveNumber, Card.Remaining));
        Start(FirstDay.AddDays(1), new BuiltInServer());
        int gems = Profile.Gold;
        Take();
        Assert.Equal((gems + Gift, 28), (Profile.Gold, Card.Remaining));
    }

    [Fact]
    public void Until_the_server_has_confirmed_a_purchase_or_a_gift_its_record_takes_nothing_away()
    {
        // The server's function reads these variables at each request, so assigning them changes
        // what the server says from then on.
        string purchase = "500", gift = "500", record = Record(left: 4, total: 30);
        var server = new ScriptedServer(url =>
            url.Contains("buymcard") ? purchase
                : url.Contains("rewardmcard") ? gift
                : url.Contains("recordmcard") ? record
                : "1");
        var day = FirstDay.AddDays(30);
        Start(day, server);
        // 26 of 30 gifts are taken. On day 30 the card has run its full length, so the remaining 4
        // are due.
        Assert.Equal((4, 4), (Card.Remaining, MonthCardController.canReceiveNumber));
        int gems = Profile.Gold;

        Buy();
        Start(day, server, isKilled: true);
        // The server still reports 4 left, but the unconfirmed purchase of 30 is kept on top of
        // that, and its bonus has been paid.
        Assert.Equal((gems + Bonus, 34), (Profile.Gold, Card.Remaining));
        (purchase, record) = ("done", Record(left: 34, total: 60));
        // A little over a minute is enough for the open purchase to be sent again. With 60 in
        // total, 31 days begun and 26 gifts taken, 5 are due.
        run!.Play(61);
        Assert.Equal((34, 5), (Card.Remaining, MonthCardController.canReceiveNumber));

        // The server has counted the gift, but its answer is lost.
        record = Record(left: 33, total: 60);
        Take();
        Start(day, server, isKilled: true);
        // The server already says 33. As long as the gift isn't confirmed, the game pays nothing
        // for it and still shows 34.
        Assert.Equal((gems + Bonus, 34), (Profile.Gold, Card.Remaining));
        gift = "done";
        run.Play(61);
        // The confirmed gift pays once and is taken off once: 31 days less 27 gifts leave 4.
        Assert.Equal((gems + Bonus + Gift, 33, 4), (Profile.Gold, Card.Remaining, MonthCardController.canReceiveNumber));

        // The time of purchase is FirstDay in milliseconds since 1970, which makes the test's day
        // the 31st of the card.
        static string Record(int left, int total) =>
            $$"""{"boughtTime": 1772380800000, "leastDayCount": {{left}}, "totalCount": {{total}}}""";
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_server_that_does_not_know_the_card_learns_of_it_and_pays_the_rest(bool isRenewed)
    {
        Start(FirstDay, new BuiltInServer());
        Buy();
        Take();
        // The database can be deleted once the run has closed it. Start disposes the run again, so
        // a second Dispose must do no harm.
        run!.Dispose();
        foreach (string file in Directory.GetFiles(save.Path, "server.db*")) File.Delete(file);

        int total = isRenewed ? 60 : 30;
        Start(FirstDay.AddDays(2), new BuiltInServer());
        if (isRenewed) Buy();
        // Three days have begun and one gift was taken before the database went, so 2 are due,
        // with or without the renewal.
        Assert.Equal((2, total - 1, total), (MonthCardController.canReceiveNumber, Card.Remaining, Card.totalCount));
        int gems = Profile.Gold;
        Take();
        run.Play(1);
        Take();
        Assert.Equal((gems + 2 * Gift, 0, total - 3), (Profile.Gold, MonthCardController.canReceiveNumber, Card.Remaining));

        // From here on it's the server's record that counts.
        Start(FirstDay.AddDays(3), new BuiltInServer());
        Assert.Equal((1, total - 3, total), (MonthCardController.canReceiveNumber, Card.Remaining, Card.totalCount));
    }

    /// <summary>
    /// Ends the run and takes its server's database out of one folder into another. The next start
    /// finds no database in the first folder, while the save with the player's own record of the
    /// card stays.
    /// </summary>
    void MoveServer(string from, string to)
    {
        run!.Dispose();
        foreach (string file in Directory.GetFiles(from, "server.db*"))
            File.Move(file, Path.Combine(to, Path.GetFileName(file)), overwrite: true);
    }

    [Fact]
    public void A_card_that_was_used_up_at_another_server_is_not_paid_again_at_home()
    {
        using var home = new TempFolder();
        Start(FirstDay, new BuiltInServer());
        Buy();
        Take();
        MoveServer(save.Path, home.Path);
        // This server is new and learns of the card from the save. After 40 days the 29 gifts left
        // are due, so the loop can take them one by one.
        Start(FirstDay.AddDays(40), new BuiltInServer());
        while (Card.Remaining > 0) Take();
        // The old database returns, and by its record 29 gifts are still left. The game must not
        // pay them a second time.
        MoveServer(home.Path, save.Path);
        Start(FirstDay.AddDays(41), new BuiltInServer());
        Assert.Equal((0, 0), (MonthCardController.canReceiveNumber, Card.Remaining));
        Buy();
        // The new card starts from 30, with nothing added from the old record.
        Assert.Equal((1, 30), (MonthCardController.canReceiveNumber, Card.Remaining));
    }

    [Fact]
    public void What_was_renewed_at_another_server_pays_at_home_too()
    {
        using var home = new TempFolder();
        Start(FirstDay, new BuiltInServer());
        Buy();
        Take();
        MoveServer(save.Path, home.Path);
        Start(FirstDay.AddDays(1), new BuiltInServer());
        Buy();
        Take();
        MoveServer(home.Path, save.Path);
        Start(FirstDay.AddDays(2), new BuiltInServer());
        // Two gifts were taken, one at each server, and the third day has begun. The home server
        // knew of 30 gifts, but the renewal from the other one counts as well.
        Assert.Equal((1, 58, 60), (MonthCardController.canReceiveNumber, Card.Remaining, Card.totalCount));
        int gems = Profile.Gold;
        Take();
        Assert.Equal((gems + Gift, 57), (Profile.Gold, Card.Remaining));
    }

    [Fact]
    public void The_ration_card_sells_punches_and_says_what_is_left()
    {
        using var menu = new GameRun();
        Profile.LoadAll();
        menu.LoadScene(MenuLoader.SceneName);
        menu.Until(() => MonthCardController.isLoaded);
        Menu.INSTANCE!.Go("month-card");
        menu.Play(0.5f);
        Assert.Equal(("0/0", null, null), (Text("labelRemain"), Scene.Find("RewardButton"), Scene.Find("Rewarded")));

        Click(menu, "buyButton");
        Click(menu, "cancelButton");
        // Cancelling has to leave the card unbought and the waiting sign gone, so that the
        // purchase can be tried again.
        Assert.Equal(("0/0", null), (Text("labelRemain"), Scene.Find("loadingCircle")));
        menu.Play(4);
        Click(menu, "buyButton");
        Click(menu, "okButton");
        Click(menu, "okButton");
        Assert.Equal("30/30", Text("labelRemain"));
        // Read after the purchase, so that the bonus is in it and just the gift shows up below.
        int gems = Profile.Gold;

        Click(menu, "RewardButton");
        Click(menu, "okButton");
        Assert.Equal(("29/30", gems + Gift, null), (Text("labelRemain"), Profile.Gold, Scene.Find("RewardButton")));
        Assert.NotNull(Scene.Find("Rewarded"));
        // One hole is being punched, for the gift just taken. Holes that were there before stay
        // still.
        Assert.Single(Scene.All<MonthCardHole>(), hole => hole.punch.IsRunning);

        static string Text(string name) => Scene.Find(name)!.Get<Label>()!.Text;
    }
}
