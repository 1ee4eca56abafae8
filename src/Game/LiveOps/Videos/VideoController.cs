namespace Linxi.Game;

/// <summary>Videos that pay a reward. The platform plays them; each request is paid once, if it was watched to its end.</summary>
public static class VideoController
{
    public const string Gold = "Gold", Energy = "Energy", MultiReward = "MultiReward";

    const string VendorRequest = "OPPOVIVO_ADSHOW", VendorReward = "gold,3";

    /// <summary>By the kind that was asked for. The doubling of a mission's reward is up to the result screen.</summary>
    static readonly (string Kind, string Reward)[] rewards = [(Gold, "gold,2"), (Energy, "energypackS,1"), (MultiReward, "")];

    /// <summary>How many videos a day, and how far apart. Until the server has told, none is offered.</summary>
    public static VideoControllerItem? videoConfig { get; private set; }

    public static bool haveAnyVideoAvailable => IPlatform.Current is { isAdReady: true };

    public static void LoadConfig()
    {
        videoConfig = null;
        WebTextRequest.Request(
            WebURLUtil.Switch("_ADTime_"),
            request =>
            {
                videoConfig = VideoControllerItem.FromJson(request.text);
                DebugUI.Log($"{videoConfig}");
            },
            request => Log.Info($"The limits for videos are unknown: {request.error}")).Owner.Survive();
    }

    /// <summary>
    /// Counts the videos anew on each day of the server, and sees to it that a clock set back makes nobody wait.
    /// </summary>
    public static void CheckClock()
    {
        VideoLogic.Main.MendTime();
        VideoLogic.Vendor.MendTime();
        var lastReset = NoticeDatas.GetApplicationDate(ServerClock.ParseMilliseconds(Profile.lastVideoRewardTime));
        var known = lastReset;
        if (ServerClock.IsNewDay(ref lastReset, TimeData.ApplicationNowTime)) Profile.ResetDailyVideoRewardCount();
        else if (lastReset != known) Profile.SetDailyVideoRewardTime();
    }

    /// <param name="watched">What else a watched video leads to, in the same save as its count.</param>
    public static void Watch(string kind, Action? watched = null) => ActivityMessage.SendWatchVideoRequest(kind, Once(name =>
    {
        WatchVideoEnd(name);
        watched?.Invoke();
    }));

    /// <summary>The video of the store that sells this edition.</summary>
    public static void WatchVendor() => ActivityMessage.SendClickRequest(VendorRequest, Once(_ =>
    {
        Profile.dailyOppoVivoVideoCount++;
        VideoLogic.Vendor.StartWait();
        Pay(VendorReward);
    }));

    static void WatchVideoEnd(string rewardName)
    {
        Profile.dailyVideoCount++;
        Pay(Array.Find(rewards, reward => rewardName.StartsWith(reward.Kind, StringComparison.Ordinal)).Reward ?? "");
    }

    static void Pay(string reward)
    {
        Profile.UpdateRewardCount();
        if (reward != "") GrantedRewards.Give(reward);
    }

    static Action<string> Once(Action<string> answer)
    {
        bool isAnswered = false;
        return text =>
        {
            if (isAnswered) return;
            isAnswered = true;
            answer(text);
        };
    }
}
