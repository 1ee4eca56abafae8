using Linxi.Desktop;

namespace Linxi.Game.Tests;

/// <summary>The activities as a server tells them, well or badly, and the scores that it takes.</summary>
public sealed class ActivityTests : IDisposable
{
    // Noon in China, on a Monday.
    static readonly DateTime FirstDay = new(2026, 3, 2, 4, 0, 0, DateTimeKind.Utc);

    readonly TempFolder save = new();
    HeadlessRun? run;

    /// <summary>The server's replies, by a part of the address. The first match counts, and null is no answer.</summary>
    readonly List<(string Part, string? Reply)> script = [];

    static MissionActData Town => MissionActDatas.Get(0)!;

    public void Dispose()
    {
        run?.Dispose();
        save.Dispose();
    }

    void Start(HttpMessageHandler? server = null)
    {
        run?.Dispose();
        run = new HeadlessRun(GameSetup.Options() with
        {
            SaveFolder = save.Path,
            StartDate = FirstDay,
            WebHandler = server ?? new Altered(script) { InnerHandler = new BuiltInServer() },
        });
        Profile.LoadAll();
        Constants.isTutorial = false;
        new SceneObject("services").Add(new Outbox());
        run.Step();
    }

    void Load(float seconds = 1)
    {
        MissionActDatas.Expire();
        for (int i = 0; i < seconds * 60; i++)
        {
            MissionActDatas.Load();
            run!.Step();
        }
    }

    static int[] Areas => [.. MissionActDatas.All.Select(activity => activity.AREA_ID_INT).Order()];

    [Theory]
    // The Monday has those of three slots.
    [InlineData("", "", "0 1 2 4", true)]
    [InlineData("activityInfo", "[]", "", true)]
    [InlineData("activityInfo", "[null,\"\",\"stand-8\",\"stand-8\"]", "0", true)]
    [InlineData("activityInfo", "<html>Welcome!</html>", "", false)]
    [InlineData("actInfo&para=stand", "<html>Welcome!</html>", "1 2 4", true)]
    [InlineData("actInfo&para=stand", "error there is no such activity", "1 2 4", true)]
    [InlineData("actInfo&para=stand", null, "1 2 4", false)]
    [InlineData("record&para=stand", "{\"activityId\":\"stand-8\",\"countTimes\":1}", "1 2 4", true)]
    [InlineData("record&para=stand", """
        {"activityId":"stand-8","countTimes":1,"highestScore":1,"lastTime":1,"milestoneRewardState":"","totalScore":1,
         "currTime":"soon","selfRank":"1"}
        """, "1 2 4", true)]
    public void A_bad_answer_costs_no_more_than_its_own_activity(string part, string? reply, string areas, bool isLoaded)
    {
        if (part != "") script.Add((part, reply));
        Start();
        Load(5);
        Assert.Equal((areas, isLoaded), (string.Join(' ', Areas), MissionActDatas.isLoaded));
    }

    [Fact]
    public void What_was_known_stays_until_all_answers_are_here_and_late_ones_change_nothing()
    {
        Start();
        Load();
        var before = Town;
        script.Add(("record&para=stand", null));
        Load();
        Assert.Equal((4, before), (Areas.Length, Town));

        // The missing answer counts as lost after four seconds, when a newer load has long ended.
        script.Clear();
        Load();
        var current = Town;
        Assert.NotEqual(before, current);
        run!.Play(5);
        Assert.Equal((current, true), (Town, MissionActDatas.isLoaded));
        run.Play(120);
        Assert.False(MissionActDatas.isLoaded);
    }

    [Theory]
    [InlineData("STAGE_FILE_ID", "../../save")]
    [InlineData("SCENE_ID", "City01Night,AK47")]
    [InlineData("WEAPON_ID", "")]
    [InlineData("START_TIME", "today")]
    [InlineData("AREA_ID", "5")]
    public void Names_that_could_lead_astray_are_refused(string field, string value)
    {
        Start();
        SampleActivities.Run();
        string definition = Json.Write(Town), record = Json.Write(Town.Player);
        string changed = definition.Replace($"\"{field}\":\"{Field(definition, field)}\"", $"\"{field}\":\"{value}\"");
        Assert.NotEqual(definition, changed);
        Assert.NotNull(MissionActData.MapJson(definition, record));
        Assert.Null(MissionActData.MapJson(changed, record));

        static string Field(string json, string name) => json.Split($"\"{name}\":\"")[1].Split('"')[0];
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 120)]
    [InlineData(14, 3000)]
    [InlineData(15, 3600)]
    public void Each_try_makes_the_next_wait_longer(int tries, int seconds)
    {
        Start();
        SampleActivities.Run(ActState.CoolingDown, tries: tries);
        Assert.Equal((seconds, seconds > 0 ? ActState.CoolingDown : ActState.Open), (Town.Player.CoolDownTime, Town.actState));
        run!.Play(Math.Max(seconds, 1));
        Assert.Equal(ActState.Open, Town.actState);
    }

    [Fact]
    public void A_skipped_wait_is_saved_with_its_price_and_one_that_has_ended_costs_nothing()
    {
        Start();
        SampleActivities.Run(ActState.CoolingDown, tries: 1);
        Profile.UpdateGold(50);
        var late = Town.SkipWait();
        Assert.Equal(CommonTools.GetTimeCostGold(120), late.Price.Amount);
        run!.Play(121);
        int gems = Profile.Gold;
        Assert.Equal((false, gems), (late.Accept(), Profile.Gold));

        SampleActivities.Run(ActState.CoolingDown, tries: 1);
        Assert.True(Town.SkipWait().Accept());
        run.Step();
        Start();
        SampleActivities.Run(ActState.CoolingDown, tries: 1);
        Assert.Equal((gems - late.Price.Amount, ActState.Open), (Profile.Gold, Town.actState));
        Town.Begin();
        Assert.Equal(ActState.CoolingDown, Town.actState);
    }

    [Fact]
    public void The_best_of_the_waiting_scores_outlasts_the_game_and_fifty_starts()
    {
        Start();
        foreach (int score in new[] { 10, 8, 12 }) ActScores.INSTANCE.AddScore(new() { actID = "a", score = score });
        ActScores.INSTANCE.AddScore(new() { actID = "b", score = 1, timeToLive = 2 });
        ActScores.INSTANCE.ReduceTimeToLive(1);
        run!.Step();
        Start();
        Assert.Equal([("a", 12, 49), ("b", 1, 1)],
            ActScores.INSTANCE.list.Select(score => (score.actID, score.score, score.timeToLive)));
        ActScores.INSTANCE.ReduceTimeToLive(1);
        Assert.Equal("a", Assert.Single(ActScores.INSTANCE.list).actID);
    }

    [Theory]
    [InlineData("done", false, true)]
    [InlineData("error no such score is possible", false, true)]
    [InlineData("<html>Welcome!</html>", true, false)]
    [InlineData(null, true, false)]
    public void A_start_sends_the_waiting_score_first_and_only_a_lost_connection_stops_it(string? reply, bool isKept,
        bool isStarted)
    {
        var server = new ScriptedServer(url => url.Contains("uldsc") ? reply : "done");
        Start(server);
        ActScores.INSTANCE.AddScore(new() { actID = "a", score = 10 });
        ActScores.INSTANCE.AddScore(new() { actID = "b", score = 20 });
        bool? isOpen = null;
        MissionActStart.Announce("a", answer => isOpen = answer);
        run!.Until(() => isOpen != null);
        Assert.Equal((isStarted, isKept), (isOpen, ActScores.INSTANCE.GetScoreData("a") != null));
        Assert.NotNull(ActScores.INSTANCE.GetScoreData("b"));
        Assert.Equal($"{Profile.userName}:10", server.Requests[0].Body);
        Assert.Equal(isStarted ? 2 : 1, server.Requests.Count);
    }

    [Fact]
    public void A_milestone_pays_once_though_its_answer_is_lost()
    {
        Start();
        Load();
        Score(Town, 1200);
        script.Add(("msrwd", null));
        var (caps, cash) = (Profile.Cap, Profile.Cash);
        MissionActClaims.ClaimMilestone(Town, 0);
        MissionActClaims.ClaimMilestone(Town, 0);
        MissionActClaims.ClaimMilestone(Town, 1);
        Assert.Equal([RewardState.Waiting, RewardState.Far], Town.Milestones.Take(2).Select(Town.StateOf));
        run!.Play(10);
        Assert.Equal((caps, 1), (Profile.Cap, Claims.Open.Count));

        script.Clear();
        run.Play(60);
        string reward = $"{Town.MILESTONE_REWARDS_INFOS[0]}";
        Assert.Equal((caps + KnownReward.Amount(reward, "cap"), cash + KnownReward.Amount(reward, "cash"), RewardState.Taken),
            (Profile.Cap, Profile.Cash, Town.StateOf(0)));
        Load();
        MissionActClaims.ClaimMilestone(Town, 0);
        Assert.Equal((RewardState.Taken, 0), (Town.StateOf(0), Claims.Open.Count));
    }

    /// <summary>Sends the score of one try, without playing its mission.</summary>
    void Score(MissionActData activity, int score)
    {
        bool isDone = false;
        MissionActStart.Announce(activity.ACT_ID, isOpen =>
        {
            Assert.True(isOpen);
            ActScores.INSTANCE.Post(ActScores.INSTANCE.AddScore(new() { actID = activity.ACT_ID, score = score }), 1,
                _ => isDone = true);
        });
        run!.Until(() => isDone);
        Load();
        Assert.Equal((score, 1), (Town.Player.totalScore, Town.Player.countTimes));
    }

    /// <summary>Replaces some of a server's answers.</summary>
    sealed class Altered(List<(string Part, string? Reply)> script) : DelegatingHandler
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
        {
            var real = await base.SendAsync(request, cancellation);
            var (part, reply) = script.Find(line => request.RequestUri!.AbsoluteUri.Contains(line.Part));
            return part == null ? real
                : reply == null ? await new TaskCompletionSource<HttpResponseMessage>().Task
                : new(System.Net.HttpStatusCode.OK) { Content = new StringContent(reply) };
        }
    }
}
