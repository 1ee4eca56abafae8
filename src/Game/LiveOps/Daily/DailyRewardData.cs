namespace Linxi.Game;

/// <summary>
/// The daily reward: the server counts what was taken, and the calendar says what each day brings. Days begin at midnight UTC+8,
/// as on the server.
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

    /// <summary>In seconds since 1970 at UTC+8.</summary>
    static long lastTime, currTime;
    static double loadedAt;
    static bool isListening;

    /// <summary>The claim was made after the server has told its count, so it is for the reward that is shown.</summary>
    static bool isClaimNewer;

    /// <summary>Raised when the server has answered a claim, with whether it granted the reward.</summary>
    public static event Action<bool>? Answered;

    /// <summary>The server has told its count.</summary>
    public static bool IsLoaded { get; private set; }

    /// <summary>It has told it just now.</summary>
    public static bool IsFresh => IsLoaded && Clock.Uptime - loadedAt < FreshSeconds;

    /// <summary>How many rewards were taken.</summary>
    public static int RewardCount { get; private set; }

    /// <summary>What the server adds to every reward for some days.</summary>
    public static string rewardAdd { get; internal set; } = "";

    /// <summary>No reward was taken today.</summary>
    public static bool IsNextDay => IsLoaded && lastTime / SecondsPerDay < Now / SecondsPerDay;

    /// <summary>Until midnight.</summary>
    public static int RemainSeconds => SecondsPerDay - (int)(Now % SecondsPerDay);

    /// <summary>The server has been asked for a reward, and hasn't answered.</summary>
    public static bool IsClaiming => Claims.Open.Any(IsClaim);

    /// <summary>The first row of the week that is shown. After three weeks the last one repeats.</summary>
    public static int FirstRow => Math.Min(Shown / DaysOfWeek * DaysOfWeek, LastWeek);

    /// <summary>The day of that week whose reward comes next, or is being claimed.</summary>
    public static int DayOfWeek => Shown % DaysOfWeek;

    static long Now => currTime + (long)(Clock.Uptime - loadedAt);

    /// <summary>A claim whose answer was lost may have been counted.</summary>
    static int Shown => IsClaiming && !IsNextDay ? Math.Max(RewardCount - 1, 0) : RewardCount;

    /// <summary>What a day of the shown week brings. With the next one comes a weapon, until the player has it.</summary>
    public static string RewardOf(int dayOfWeek)
    {
        int row = FirstRow + dayOfWeek;
        bool hasGun = dayOfWeek == DayOfWeek && row >= FirstDayWithGun && !ProfileGunData.GetGunData(ExtraGun).isOwned;
        return ProfileDailyRewardDatas.GetRewardData(row) + (hasGun ? $";{ExtraGun},{ExtraGun}" : "");
    }

    /// <summary>Asks the server. One of the two is called, unless the scene ends first.</summary>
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

    /// <summary>Asks the server for today's reward. It comes with the answer, even if that takes days.</summary>
    public static void Claim()
    {
        if (!IsNextDay || IsClaiming) return;
        Claims.Request(ClaimKey, Profile.userID, "", CommonTools.AddReward(RewardOf(DayOfWeek), rewardAdd));
        isClaimNewer = true;
    }

    /// <param name="last">When the last reward was taken; in milliseconds since 1970, as the server's time.</param>
    public static void Set(int count, long last, long now)
    {
        RewardCount = count;
        currTime = Local(now);
        // Taken by a clock that was ahead.
        lastTime = Math.Min(Local(last), currTime);
        loadedAt = Clock.Uptime;
        if (!isListening) Claims.Answered += ResetData;
        (IsLoaded, isListening, isClaimNewer) = (true, true, false);
    }

    static bool IsClaim(Claim claim) => claim.key == ClaimKey;

    /// <summary>Counts a reward as the server has done.</summary>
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
