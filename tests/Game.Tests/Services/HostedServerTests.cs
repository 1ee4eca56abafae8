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
        await using var web = WebServer.Over(server, "http://127.0.0.1:0");
        await web.StartAsync();
        Assert.Equal("done", PlayAndClaim(web.Urls.First()));
        Assert.StartsWith("error", PlayAndClaim(web.Urls.First()));
    }

    static string PlayAndClaim(string url)
    {
        using var run = new HeadlessRun(HeadlessGame.Options());
        WebURLUtil.chosenServer = url;
        run.LoadScene(GameSetup.FirstScene);
        string answer = "";
        Claims.Answered += (_, text) => answer = text;
        Claims.Request("i?k=dlyrwd&para=", "the-same-player", "", "gold,5");
        run.Until(() =>
        {
            // Time-outs count steps, and a socket needs real time.
            Thread.Sleep(1);
            return answer != "" && NoticeDatas.isLoaded;
        });
        Assert.True(TimeData.isTimeSet);
        Assert.All(NoticeDatas.dataList, notice => Assert.NotNull(NoticeDatas.GetTexture(notice.noticeImage)));
        return answer;
    }
}
