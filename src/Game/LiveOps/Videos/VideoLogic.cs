namespace Linxi.Game;

/// <summary>
/// One channel of videos, with its own count and wait: the game's, and that of the store that sells this edition.
/// </summary>
public sealed class VideoLogic
{
    public static readonly VideoLogic Main = new(isVendor: false), Vendor = new(isVendor: true);

    readonly bool isVendor;

    VideoLogic(bool isVendor) => this.isVendor = isVendor;

    /// <summary>Today's videos are not all watched. There may be a wait before the next.</summary>
    public bool IsOffered => isPlayVideo && VideoController.haveAnyVideoAvailable && Left > 0;

    /// <summary>How many more today.</summary>
    public int Left => Math.Max((VideoController.videoConfig?.totalCount ?? 0) - dailyVideoCount, 0);

    public bool IsVideoTimeOk => TimeData.isTimeSet && VideoController.videoConfig != null && Wait < TimeSpan.Zero;

    /// <summary>Negative once the next may be watched.</summary>
    public TimeSpan Wait
    {
        get
        {
            int[] minutes = VideoController.videoConfig?.interval ?? [];
            if (minutes.Length == 0) return TimeSpan.MinValue;
            int next = Math.Clamp(dailyVideoCount, 0, minutes.Length - 1);
            return TimeSpan.FromMinutes(minutes[next]) - (TimeData.ApplicationNowTime - lastWatchTime);
        }
    }

    bool isPlayVideo => isVendor ? Constants.hasOppoVivoAdReward : Constants.isPlayVideo;

    int dailyVideoCount => isVendor ? Profile.dailyOppoVivoVideoCount : Profile.dailyVideoCount;

    ref DateTime lastWatchTime => ref isVendor ? ref Profile.lastOppoVivoWatchTime : ref Profile.lastWatchTime;

    /// <summary>The wait for the next video begins now.</summary>
    public void StartWait()
    {
        lastWatchTime = TimeData.ApplicationNowTime;
        Profile.UpdateLastWatchTime();
    }

    /// <summary>A clock that was ahead would make the wait as long as that.</summary>
    internal void MendTime()
    {
        if (lastWatchTime > TimeData.ApplicationNowTime) StartWait();
    }
}
