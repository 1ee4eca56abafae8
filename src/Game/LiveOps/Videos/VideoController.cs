namespace Linxi.Game;

/// <summary>Videos that pay a reward. The platform plays them; each request is paid once, if it was watched to its end.</summary>
public static class VideoController
{
    public const string Gold = "Gold", Energy = "Energy", MultiReward = "MultiReward";

    const string VendorRequest = "OPPOVIVO_ADSHOW", VendorReward = "gold,3";

    /// <summary>The reward of each kind of video. The result screen itself doubles the reward of a mission.</summary>
    static readonly (string Kind, string Reward)[] rewards = [(Gold, "gold,2"), (Energy, "energypackS,1"), (MultiReward, "")];

    /// <summary>The limits for videos. None is offered until the server has sent them.</summary>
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
    /// Resets the counts on each new day of the server, and corrects waits that a clock set back would prolong.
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

    /// <param name="watched">Called when the video was watched, so that its effects are saved together with the count.</param>
    public static void Watch(string kind, Action? watched = null) => ActivityMessage.SendWatchVideoRequest(kind, Once(name =>
    {
        WatchVideoEnd(name);
        watched?.Invoke();
    }));

    /// <summary>Shows a video of the store that sells this edition.</summary>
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
