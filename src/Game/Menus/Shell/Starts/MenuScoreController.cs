namespace Linxi.Game;

/// <summary>Whether a rating of the game is rewarded. The server says so, and only players in the first area ask.</summary>
public static class MenuScoreController
{
    public static bool isOn { get; private set; }

    public static void Run()
    {
        if (ProfileStgData.currentBlock > 0) return;
        WebTextRequest.Request(WebURLUtil.Switch("score_control"), RequestEnd, null);
    }

    static void RequestEnd(WebTextRequest request) => isOn = CommonTools.ParseInt(request.text.Trim()) != 0;
}
