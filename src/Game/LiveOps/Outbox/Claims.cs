using System.Security.Cryptography;

namespace Linxi.Game;

/// <summary>
/// Rewards that only the server may grant. A claim is saved before it is sent, and resent until it is answered, despite lost
/// replies and restarts. The server answers a repeated claim the same way, so each pays once.
/// </summary>
public static class Claims
{
    const string Record = "Claims", Granted = "done";
    const float SecondsBetweenAttempts = 60;

    static List<Claim>? open;

    /// <summary>Raised with the server's answer, after the reward was granted or the claim refused.</summary>
    public static event Action<Claim, string>? Answered;

    public static IReadOnlyList<Claim> Open => open ??= StoredRecord.ReadOrStart(Record, () => new List<Claim>());

    /// <param name="key">The query, such as "i?k=dlyrwd&amp;para=".</param>
    /// <param name="body">The body of a POST; empty for a GET.</param>
    /// <param name="mayRepeat">Whether equal claims may be open at once, as for two purchases.</param>
    /// <returns>False when an equal claim is still open.</returns>
    public static bool Request(string key, string parameter, string body, string reward, bool mayRepeat = false)
    {
        var claim = new Claim { key = key, parameter = parameter, body = body, reward = reward };
        if (Open.Any(claim.IsSameRequest) && !mayRepeat) return false;
        claim.id = RandomNumberGenerator.GetHexString(32);
        open!.Add(claim);
        Save();
        return true;
    }

    /// <summary>Sends the claims that are due. Call it every step.</summary>
    public static void Step()
    {
        for (int i = 0; i < Open.Count; i++)
            if (!Open[i].isSending && Clock.Uptime >= Open[i].nextAttempt) Send(Open[i]);
    }

    static void Send(Claim claim)
    {
        claim.isSending = true;
        claim.nextAttempt = Clock.Uptime + SecondsBetweenAttempts;
        string url = WebURLUtil.Address(WebURLUtil.MAIN_SERVER, claim.key, claim.parameter);
        var request = claim.body == ""
            ? WebTextRequest.Request(url, End, End, claim: claim.id)
            : WebTextRequestPost.Request(url, claim.body, End, End, claim: claim.id);
        request.Owner.Survive();

        void End(WebTextRequest reply)
        {
            claim.isSending = false;
            bool isGranted = reply.text.StartsWith(Granted);
            if (!isGranted && !reply.isRefused) return;

            // Removal and reward reach the disk together, at the end of this step.
            open!.Remove(claim);
            Save();
            if (isGranted) GrantedRewards.Give(GoodsIn(reply.text) ?? claim.reward);
            Answered?.Invoke(claim, reply.text);
        }
    }

    /// <summary>
    /// The reward that the answer names, as in "done cash,500", when another one is due than at the time of the claim; else null.
    /// </summary>
    static string? GoodsIn(string answer) => answer.StartsWith($"{Granted} ") ? answer[(Granted.Length + 1)..] : null;

    static void Save() => StoredRecord.Save(Record, open!);
}
