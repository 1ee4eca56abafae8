namespace Linxi.Game;

/// <summary>
/// The daily reward. The server counts the rewards taken, and the calendar tells what each day brings. Days begin at midnight
/// UTC+8, as on the server.
/// </summary>
public static class DailyRewardData
{
    public const int DaysOfWeek = 7;

    const string StateKey = "q?k=dlyrwd&para=", ClaimKey = "i?k=dlyrwd&para=", ExtraName = "daily_add_str";
    const string ExtraGun = "P90";
    const int LastWeek = 14, FirstDayWithGun = 7;
    const int SecondsPerDay = 24 * 3600;
    const float FreshSeconds = 60;

    public sealed class Reply
    {
        public long dailyRewardLastTime, currTime;
        public int dailyRewardCount;

        public bool IsSound => dailyRewardLastTime >= 0 && dailyRewardCount >= 0 && currTime > 0;
    }

    sealed class Extra
    {
        public string rewardString = "", time = "";
    }

    /// <summary>The times of the last reward and of the server's reply, in seconds since 1970 at UTC+8.</summary>
    static long lastTime, currTime;
    static double loadedAt;
    static bool isListening;

    /// <summary>Whether the claim was made after the server's last reply, and so is for the reward that is shown.</summary>
    static bool isClaimNewer;

    /// <summary>Raised when the server has answered a claim. The argument tells whether it granted the reward.</summary>
    public static event Action<bool>? Answered;

    /// <summary>Whether the server has sent its count.</summary>
    public static bool IsLoaded { get; private set; }

    /// <summary>Whether the count is less than a minute old.</summary>
    public static bool IsFresh => IsLoaded && Clock.Uptime - loadedAt < FreshSeconds;

    /// <summary>The number of rewards taken so far.</summary>
    public static int RewardCount { get; private set; }

    /// <summary>The extra that the server adds to every reward for some days, as a reward string.</summary>
    public static string rewardAdd { get; internal set; } = "";

    /// <summary>Whether today's reward can still be taken.</summary>
    public static bool IsNextDay => IsLoaded && lastTime / SecondsPerDay < Now / SecondsPerDay;

    /// <summary>The seconds until midnight.</summary>
    public static int RemainSeconds => SecondsPerDay - (int)(Now % SecondsPerDay);

    /// <summary>Whether a claim waits for the server's answer.</summary>
    public static bool IsClaiming => Claims.Open.Any(IsClaim);

    /// <summary>The calendar row of the first day of the shown week. After three weeks the last one repeats.</summary>
    public static int FirstRow => Math.Min(Shown / DaysOfWeek * DaysOfWeek, LastWeek);

    /// <summary>The index within the week of the day whose reward comes next, or is being claimed.</summary>
    public static int DayOfWeek => Shown % DaysOfWeek;

    // The server's clock is asked again when the computer has slept; its last reply about the reward grows old meanwhile.
    static long Now => ServerClock.IsSet
        ? Local(ServerClock.ToMilliseconds(ServerClock.Now))
        : currTime + (long)(Clock.Uptime - loadedAt);

    /// <summary>The number of rewards to show as taken. A claim whose answer was lost may have been counted already.</summary>
    static int Shown => IsClaiming && !IsNextDay ? Math.Max(RewardCount - 1, 0) : RewardCount;

    /// <summary>
    /// The reward of a day of the shown week. From the second week on the next reward includes a weapon, until the player has it.
    /// </summary>
    public static string RewardOf(int dayOfWeek)
    {
        int row = FirstRow + dayOfWeek;
        bool hasGun = dayOfWeek == DayOfWeek && row >= FirstDayWithGun && !ProfileGunData.GetGunData(ExtraGun).isOwned;
        return ProfileDailyRewardDatas.GetRewardData(row) + (hasGun ? $";{ExtraGun},{ExtraGun}" : "");
    }

    /// <summary>Asks the server for its count. One of the callbacks is called, unless the scene ends first.</summary>
    public static void Load(Action loadEnd, Action loadFailed)
    {
        WebTextRequest.Request(WebURLUtil.Address(WebURLUtil.MAIN_SERVER, StateKey, Profile.userID), End, Fail);

        void End(WebTextRequest request)
        {
            if (Json.ReadOrNull<Reply>(request.text) is { IsSound: true } reply)
            {
                Set(reply.dailyRewardCount, reply.dailyRewardLastTime, reply.currTime);
                LoadExtra(loadEnd);
                return;
            }
            Log.Warning("The state of the daily reward cannot be read");
            loadFailed();
        }

        void Fail(WebTextRequest request)
        {
            Log.Info($"The state of the daily reward is unknown: {request.error}");
            loadFailed();
        }
    }

    /// <summary>Claims today's reward from the server. It is granted with the answer, even if that takes days.</summary>
    public static void Claim()
    {
        if (!IsNextDay || IsClaiming) return;
        Claims.Request(ClaimKey, Profile.userID, "", CommonTools.AddReward(RewardOf(DayOfWeek), rewardAdd));
        isClaimNewer = true;
    }

    /// <param name="last">The time of the last reward; in milliseconds since 1970, like <paramref name="now"/>.</param>
    public static void Set(int count, long last, long now)
    {
        RewardCount = count;
        currTime = Local(now);
        // The time may come from a clock that was ahead.
        lastTime = Math.Min(Local(last), currTime);
        loadedAt = Clock.Uptime;
        if (!isListening) Claims.Answered += ResetData;
        (IsLoaded, isListening, isClaimNewer) = (true, true, false);
    }

    static bool IsClaim(Claim claim) => claim.key == ClaimKey;

    /// <summary>Updates the count after the server has answered a claim.</summary>
    static void ResetData(Claim claim, string answer)
    {
        if (!IsClaim(claim)) return;
        bool isGranted = answer.StartsWith("done");
        if (IsNextDay)
        {
            // The answer to an older claim may be about another day's reward. The server has to tell its count again.
            IsLoaded = isClaimNewer;
            if (isGranted) RewardCount++;
            lastTime = Now;
        }
        Answered?.Invoke(isGranted);
    }

    static long Local(long milliseconds) => milliseconds / 1000 + ServerClock.UtcOffsetHours * 3600;

    static void LoadExtra(Action loadEnd) => WebTextRequest.Request(WebURLUtil.Switch(ExtraName),
        request =>
        {
            var extra = Json.ReadOrNull<Extra>(request.text);
            rewardAdd = extra != null && NoticeDatas.IsTimeValide(extra.time) ? extra.rewardString : "";
            loadEnd();
        },
        _ => loadEnd());
}
