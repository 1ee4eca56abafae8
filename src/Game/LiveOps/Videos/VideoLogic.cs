namespace Linxi.Game;

/// <summary>
/// One channel of rewarded videos, with its own count and wait: the game's, or that of the store that sells this edition.
/// </summary>
public sealed class VideoLogic
{
    public static readonly VideoLogic Main = new(isVendor: false), Vendor = new(isVendor: true);

    readonly bool isVendor;

    VideoLogic(bool isVendor) => this.isVendor = isVendor;

    /// <summary>Whether videos are left today. There may be a wait before the next.</summary>
    public bool IsOffered => isPlayVideo && VideoController.haveAnyVideoAvailable && Left > 0;

    /// <summary>The number of videos left today.</summary>
    public int Left => Math.Max((VideoController.videoConfig?.totalCount ?? 0) - dailyVideoCount, 0);

    public bool IsVideoTimeOk => TimeData.isTimeSet && VideoController.videoConfig != null && Wait < TimeSpan.Zero;

    /// <summary>The time until the next video; negative once it may be watched.</summary>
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

    /// <summary>Starts the wait for the next video.</summary>
    public void StartWait()
    {
        lastWatchTime = TimeData.ApplicationNowTime;
        Profile.UpdateLastWatchTime();
    }

    /// <summary>Restarts the wait if it was started by a clock that was ahead.</summary>
    internal void MendTime()
    {
        if (lastWatchTime > TimeData.ApplicationNowTime) StartWait();
    }
}
