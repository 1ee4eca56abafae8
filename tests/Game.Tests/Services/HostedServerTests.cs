/*
 * Puts a GameServer behind a web server on this machine and sends headless games to it one after
 * another, to show that what one game leaves there meets the next. The server outlives the games,
 * and each helper call makes a game, points WebURLUtil.chosenServer at the server and disposes the
 * game on return. Answers come while the game steps, so the helpers wait for conditions.
 */
using Linxi.Bot;
using Linxi.Server;
using Linxi.Server.Web;

namespace Linxi.Game.Tests;

public sealed class HostedServerTests
{
    [Fact]
    public async Task Two_games_share_a_server_elsewhere()
    {
        using var server = new GameServer(new(Path.Combine(GameSetup.Options().ContentFolders[0], "server")));
        // Port 0 lets the system pick a free port, so the address is known from web.Urls after
        // StartAsync.
        await using var web = WebServer.Over(server, "http://127.0.0.1:0");
        await web.StartAsync();
        Assert.Equal("done", PlayAndClaim(web.Urls.First()));
        Assert.StartsWith("error", PlayAndClaim(web.Urls.First()));
    }

    [Fact]
    public async Task Players_meet_on_the_boards_of_an_activity()
    {
        using var server = new GameServer(
            new(Path.Combine(GameSetup.Options().ContentFolders[0], "server")) { TakesEarlyScores = true });
        await using var web = WebServer.Over(server, "http://127.0.0.1:0");
        await web.StartAsync();
        string url = web.Urls.First();
        Assert.Equal(["Ann 900"], PlayActivity(url, "Ann", 900, place: 1));
        Assert.Equal(["Bob 1200", "Ann 900"], PlayActivity(url, "Bob", 1200, place: 1));
        // The brackets of the name do not reach the board.
        Assert.Equal(["Bob 1200", "Ann 900", "b 300"], PlayActivity(url, "[b]", 300, place: 3));
    }

    /// <returns>The board as this player then sees it.</returns>
    static string[] PlayActivity(string url, string name, int score, int place)
    {
        using var run = new HeadlessRun(HeadlessGame.Options());
        WebURLUtil.chosenServer = url;
        Profile.LoadAll();
        Constants.isTutorial = false;
        (Profile.userName, ProfileStgData.GetStgData(0).mainMissionIndex) = (name, 12);
        Wait(() => MissionActDatas.Get(0) != null);
        string activity = MissionActDatas.Get(0)!.ACT_ID;

        bool isSent = false;
        // The score is posted from the callback of Announce, so the start is announced first. An
        // answer other than Taken leaves isSent false and the wait below unfulfilled.
        MissionActStart.Announce(activity, _ =>
            ActScores.INSTANCE.Post(ActScores.INSTANCE.AddScore(new() { actID = activity, score = score }), 1,
                answer => isSent = answer == ScoreAnswer.Taken));
        Wait(() => isSent);
        // Expiring the list makes the score and rank below come from a new load.
        MissionActDatas.Expire();
        Wait(() => MissionActDatas.isLoaded);
        Assert.Equal((score, place), (MissionActDatas.Get(0)!.Player.highestScore, MissionActDatas.Get(0)!.Player.rank));

        MissionActBoard? board = null;
        MissionActBoard.Load(ActBoardKind.Current, MissionActDatas.Get(0)!, loaded => board = loaded);
        Wait(() => board != null);
        return [.. board!.Rows!.Select(row => $"{row.playerName} {row.score}")];

        // No scene is loaded in this run, so Load is called here before each check.
        void Wait(Func<bool> condition) => run.Until(() =>
        {
            MissionActDatas.Load();
            return condition();
        });
    }

    static string PlayAndClaim(string url)
    {
        using var run = new HeadlessRun(HeadlessGame.Options());
        WebURLUtil.chosenServer = url;
        run.LoadScene(GameSetup.FirstScene);
        string answer = "";
        Claims.Answered += (_, text) => answer = text;
        Claims.Request("i?k=dlyrwd&para=", "the-same-player", "", "gold,5");
        run.Until(() => answer != "" && NoticeDatas.isLoaded);
        Assert.True(TimeData.isTimeSet);
        Assert.All(NoticeDatas.dataList, notice => Assert.NotNull(NoticeDatas.GetTexture(notice.noticeImage)));
        return answer;
    }
}
