namespace Linxi.Game;

/// <summary>
/// The buttons at the left of the mission screen. It also asks the server how many videos pay a reward today, for all screens
/// that offer one.
/// </summary>
public sealed class MissionMenuLeftBar : Component
{
    const int ItemsLookedAt = 5;

    public Grid grid;
    public WayButton itemsButton, boxButton;

    /// <summary>Null until the server has answered; no video is offered then.</summary>
    public static VideoControllerItem? videoConfig { get; private set; }

    /// <summary>Leads to the first item that is owned and not taken along, and to the best box.</summary>
    public void Refresh()
    {
        itemsButton.way = $"item:{SpareItems.FirstOrDefault(ProfileItemConfigs.IsOwned) ?? "grenade"}";
        boxButton.way = $"item:{ProfileItemConfigs.BestBox ?? "boxsilver"}";
    }

    protected override void Started()
    {
        grid.Arrange();
        LoadConfig();
        TimeData.Load(CheckVideoBtnRefresh, null);
    }

    static IEnumerable<string> SpareItems => ProfileItemConfigs.itemDataList.Take(ItemsLookedAt).Select(item => item.name)
        .Where(name => name != Profile.Item1Name && name != Profile.Item2Name);

    static void LoadConfig()
    {
        videoConfig = null;
        WebTextRequest.Request(
            WebURLUtil.Switch("_ADTime_"),
            request => videoConfig = VideoControllerItem.FromJson(request.text),
            request => Log.Info($"The limits for videos are unknown: {request.error}")).Owner.Survive();
    }

    /// <summary>Counts the videos anew on each day of the server.</summary>
    static void CheckVideoBtnRefresh()
    {
        var lastReset = NoticeDatas.GetApplicationDate(NoticeDatas.ParseMilliSecond(Profile.lastVideoRewardTime));
        if (TimeData.DayOf(lastReset) != TimeData.Today) Profile.ResetDailyVideoRewardCount();
    }
}
