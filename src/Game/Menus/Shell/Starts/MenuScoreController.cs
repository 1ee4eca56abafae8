namespace Linxi.Game;

/// <summary>Asks the server whether rating the game earns a reward, for players in the first area.</summary>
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
