/*
 * Sends one request when its object starts and sorts the outcome into success or failure. Send
 * fills in the fields before the component joins its object, Started issues the request, and End
 * sets text, isRefused and error before one of the two callbacks runs. Subclasses change what is
 * sent through Body, and how a reply is read through Clean and IsNothing.
 */
namespace Linxi.Game;

/// <summary>Requests a text from the game server.</summary>
public class WebTextRequest : OneShotRequest
{
    string url = "", claim = "";
    float timeout;
    Action<WebTextRequest>? endAction, failedAction;

    /// <summary>The reply; empty when none came.</summary>
    public string text { get; private set; } = "";

    /// <summary>Whether the server has answered with a refusal.</summary>
    public bool isRefused { get; private set; }

    protected virtual byte[]? Body => null;

    public static WebTextRequest Request(string url, Action<WebTextRequest>? endAction, Action<WebTextRequest>? failedAction,
        float timeout = 4, string claim = "") => Send(new WebTextRequest(), url, endAction, failedAction, timeout, claim);

    /// <summary>
    /// Generic, so that a subclass gets its own type back while the fields are filled in one place.
    /// </summary>
    protected static T Send<T>(T request, string url, Action<WebTextRequest>? endAction, Action<WebTextRequest>? failedAction,
        float timeout, string claim) where T : WebTextRequest
    {
        request.url = url;
        request.endAction = endAction;
        request.failedAction = failedAction;
        request.timeout = timeout;
        request.claim = claim;

        // The query can hold the player's ID, which is the only proof of who he is.
        return new SceneObject($"{typeof(T).Name}:{url.Split('?')[0]}").Add(request);
    }

    protected override void Started()
    {
        var headers = new Dictionary<string, string> { ["Accept-Language"] = ProfileLanguageConfigs.CodeOf(Profile.Language) };
        if (claim != "") headers["Claim"] = claim;
        var load = Requests.Send(new WebRequest(url, Body) { Timeout = timeout, Headers = headers });
        load.Then(this, () => End(load));
    }

    protected virtual string Clean(string reply) => Json.WithoutByteOrderMark(reply);

    protected virtual bool IsNothing(string reply) => reply.StartsWith("null");

    void End(Load<WebReply> load)
    {
        // Cleaning comes first, because a leading byte order mark would hide the prefixes tested
        // below.
        text = Clean(load.Result?.Text ?? "");
        isRefused = text.StartsWith("error");
        // A failed transfer takes precedence over the content. A reply "error 5" becomes the error
        // text itself, "null" becomes "No Data", and an empty reply without a failure counts as
        // success.
        error = load.Failure ?? (isRefused ? text : IsNothing(text) ? "No Data" : "");
        End(() => (error == "" ? endAction : failedAction)?.Invoke(this));
    }
}
