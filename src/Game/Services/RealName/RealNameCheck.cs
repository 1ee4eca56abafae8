namespace Linxi.Game;

/// <summary>Verifies a name and an identity number with the server. Only the year of birth is kept; nothing is logged.</summary>
public static class RealNameCheck
{
    const string Chars = "10X98765432";
    const int Length = 18, HighestRegion = 660, ShortestName = 2;

    static readonly int[] weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

    static string Server => WebURLUtil.Server;

    /// <summary>Whether name and number are valid in form.</summary>
    public static bool IsSound(string name, string number) => name.Trim().Length >= ShortestName && IsNumber(Clean(number));

    /// <param name="reward">The reward for a verified name, saved together with it.</param>
    public static void Verify(string name, string number, string reward, Action<RealNameAnswer> ended)
    {
        // Names are sent only over an encrypted connection, or to this machine.
        if (new Uri(Server) is { Scheme: not "https", IsLoopback: false })
        {
            Log.Warning("The server of this edition needs an https address to check names");
            ended(RealNameAnswer.Offline);
            return;
        }
        string checkedNumber = Clean(number);
        int year = int.Parse(checkedNumber[6..10]);
        string body = Json.Write(new Person { idNumber = checkedNumber, realName = name.Trim() });
        Send("/verify/id", body, reply =>
        {
            if (reply is { ai: not "" } or { pi: not "" }) Profile.cachedPersonBornYear = year;
            var answer = Take(reply);
            if (answer == RealNameAnswer.Verified && reward != "") GrantedRewards.Give(reward);
            ended(answer);
        });
    }

    /// <summary>Asks for the result of a check that was pending.</summary>
    public static void AskAgain(Action ended)
    {
        if (Profile.isUserLogin || !Profile.isUserVerifying) ended();
        else Send("/check/qh?ai=" + Uri.EscapeDataString(Profile.verifyAI), "111", reply =>
        {
            Take(reply);
            ended();
        });
    }

    static void Send(string path, string body, Action<RealNameReply?> ended)
    {
        WebTextRequestPost.Request(Server + path, body, End, End).Owner.Survive();

        void End(WebTextRequest request) =>
            ended(Json.ReadOrNull<RealNameReply>(request.text) is { IsWhole: true } reply ? reply : null);
    }

    static RealNameAnswer Take(RealNameReply? reply)
    {
        if (reply == null) return RealNameAnswer.Offline;
        Profile.isUserLogin = reply.pi != "";
        Profile.isUserVerifying = reply.pi == "" && reply.ai != "";
        (Profile.verifyPI, Profile.verifyAI) = (reply.pi!, reply.ai!);
        if (Profile.isUserLogin) Profile.bornYear = Profile.cachedPersonBornYear;
        Profile.UpdateRealName();
        return Profile.isUserLogin ? RealNameAnswer.Verified
            : Profile.isUserVerifying ? RealNameAnswer.Pending
            : RealNameAnswer.Refused;
    }

    static string Clean(string number) => number.Trim().ToUpperInvariant();

    /// <summary>Validates the length, the region and the check character.</summary>
    static bool IsNumber(string number) =>
        number.Length == Length && number[..^1].All(char.IsAsciiDigit) && int.Parse(number[..3]) <= HighestRegion
        && number[^1] == Chars[weights.Select((weight, index) => weight * (number[index] - '0')).Sum() % Chars.Length];

    sealed record Person
    {
        public string idNumber = "", realName = "";
    }
}
