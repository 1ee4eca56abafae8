namespace Linxi.Game;

/// <summary>
/// Hands pictures to the platform, and rewards the first share of a day when the server's switch is on: the very first with
/// gems, later ones with coins. There is one reward in each run of the game.
/// </summary>
public static class ShareManager
{
    const string FirstReward = "gold,10", DailyReward = "cash,1000";
    const float FreshSeconds = 600;

    /// <summary>A server whose clock is behind the first edition of the game has none.</summary>
    static readonly DateTime earliestTime = new(2017, 1, 10, 10, 54, 19);

    static bool isNetworkOk, isProcessing;
    static double lastCheckTime;

    /// <summary>What <see cref="Reward"/> says may have changed.</summary>
    public static event Action? DataGot;

    /// <summary>Rewarded shares in this run.</summary>
    public static int Count { get; private set; }

    /// <summary>What a share earns now; empty for nothing.</summary>
    public static string Reward =>
        !isNetworkOk || Count > 0 || !isNewDay ? "" : Profile.shareCount == 0 ? FirstReward : DailyReward;

    /// <summary>A last share in the future comes from a clock that was ahead. Until then there is no new day.</summary>
    static bool isNewDay
    {
        get
        {
            var now = ServerClock.Now;
            var last = ServerClock.FromMilliseconds(ServerClock.ParseMilliseconds(Profile.lastShareTime));
            return now > earliestTime && ServerClock.DayOf(now) > ServerClock.DayOf(last);
        }
    }

    /// <summary>Asks the server, unseen, whether shares are rewarded. An answer lasts for ten minutes.</summary>
    public static void GetData()
    {
        if (isProcessing || (isNetworkOk && Clock.Uptime - lastCheckTime < FreshSeconds)) return;
        isProcessing = true;
        lastCheckTime = Clock.Uptime;
        WebTextRequest.Request(WebURLUtil.Switch("_ShareCode_"), SwitchGot, _ => End(false)).Owner.Survive();
    }

    /// <param name="file">A JPEG.</param>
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
        Profile.lastShareTime = $"{ServerClock.ToMilliseconds(ServerClock.Now)}";
        Profile.UpdateBase();
        GrantedRewards.Give(reward);
        DataGot?.Invoke();
    }
}
