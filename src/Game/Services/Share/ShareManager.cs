namespace Linxi.Game;

/// <summary>
/// Shares pictures through the platform, and rewards the first share of a day when the server allows it: the very first with
/// gems, later ones with coins. There is at most one reward in each run of the game.
/// </summary>
public static class ShareManager
{
    const string FirstReward = "gold,10", DailyReward = "cash,1000";
    const float FreshSeconds = 600;

    /// <summary>A server time before the game's first release is wrong.</summary>
    static readonly DateTime earliestTime = new(2017, 1, 10, 10, 54, 19);

    static bool isNetworkOk, isProcessing;
    static double lastCheckTime;

    /// <summary>Raised when <see cref="Reward"/> may have changed.</summary>
    public static event Action? DataGot;

    /// <summary>The number of rewarded shares in this run.</summary>
    public static int Count { get; private set; }

    /// <summary>The reward for a share now; empty for none.</summary>
    public static string Reward =>
        !isNetworkOk || Count > 0 || !isNewDay ? "" : Profile.shareCount == 0 ? FirstReward : DailyReward;

    /// <summary>Whether a day has begun since the last share.</summary>
    static bool isNewDay
    {
        get
        {
            var now = ServerClock.Now;
            return now > earliestTime && ServerClock.DayOf(now) > ServerClock.DayOf(LastTime);
        }
    }

    static DateTime LastTime
    {
        get => ServerClock.FromMilliseconds(ServerClock.ParseMilliseconds(Profile.lastShareTime));
        set
        {
            Profile.lastShareTime = $"{ServerClock.ToMilliseconds(value)}";
            Profile.UpdateBase();
        }
    }

    /// <summary>Asks the server in the background whether shares are rewarded. The answer is valid for ten minutes.</summary>
    public static void GetData()
    {
        if (isProcessing || (isNetworkOk && Clock.Uptime - lastCheckTime < FreshSeconds)) return;
        isProcessing = true;
        lastCheckTime = Clock.Uptime;
        WebTextRequest.Request(WebURLUtil.Switch("_ShareCode_"), SwitchGot, _ => End(false)).Owner.Survive();
    }

    /// <param name="file">The path of a JPEG file.</param>
    public static void Share(string file) =>
        ActivityMessage.SendClickRequest($"SHARE,{file}", success: _ => ShareSuccess(), failed: _ => TellFailure());

    public static void TellFailure() => Toast.Show(WordResources.GetWord("share_failed"), 3);

    static void SwitchGot(WebTextRequest request)
    {
        string[] versions = request.text.Split([' ', ','], StringSplitOptions.TrimEntries);
        if (versions.Contains($"{Constants.VERSION_CODE}")) TimeData.Load(() => End(true), () => End(false));
        else End(false);
    }

    static void End(bool isOk)
    {
        (isNetworkOk, isProcessing) = (isOk, false);
        // A clock may have been ahead.
        if (isOk && LastTime > ServerClock.Now) LastTime = ServerClock.Now;
        DataGot?.Invoke();
    }

    static void ShareSuccess()
    {
        if (!isNetworkOk) return;
        string reward = Reward;
        RecordUtil.recordEvent(reward == "" ? "WeixinShareNoReward" : "WeixinShareReward");
        if (reward == "") return;
        Count++;
        Profile.shareCount++;
        LastTime = ServerClock.Now;
        GrantedRewards.Give(reward);
        DataGot?.Invoke();
    }
}
