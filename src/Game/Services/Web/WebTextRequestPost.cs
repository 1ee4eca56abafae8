using System.Text;

namespace Linxi.Game;

/// <summary>Sends a text to the game server with POST. The reply is passed on as it is, even if it is "null".</summary>
public sealed class WebTextRequestPost : WebTextRequest
{
    string postStr = "";

    protected override byte[] Body => Encoding.UTF8.GetBytes(postStr);

    public static WebTextRequestPost Request(string url, string postStr, Action<WebTextRequest>? endAction,
        Action<WebTextRequest>? failedAction, float timeout = 5, string claim = "") =>
        Send(new WebTextRequestPost { postStr = postStr }, url, endAction, failedAction, timeout, claim);

    protected override string Clean(string reply) => reply;

    protected override bool IsNothing(string reply) => false;
}
