namespace Linxi.Game;

/// <summary>
/// Enforces the rules on real names and playing time, where the law asks for them: counts the minutes, warns minors, and ends
/// their game when their time is up. It does nothing in an edition without these rules. Other classes show its messages.
/// </summary>
public sealed partial class RealNameController : Component
{
    /// <summary>Minutes of play: for a guest in total, and for a minor per day.</summary>
    public const int TouristTimeLoginTime = 60, ChildPlayTime = 90;
    const int AdultAge = 18, MorningHour = 8, NightHour = 22, LastMinutes = 10;

    // The first minute is counted early, so that many short sessions add up, too.
    const float SecondsBeforeFirst = 58;

    /// <summary>Whether the spending and the playing time of minors are limited.</summary>
    public static bool LimitPay, LimitTime;

    /// <summary>Whether guests are asked for their name, and whether they can't buy without it.</summary>
    public static bool LimitRealName, LimitPayCheck;

    /// <summary>Whether nobody enters without a name, and whether the platform already knows it.</summary>
    public static bool LimitFirtEnterRealName, UseExternalRealName;

    public static Action<RealNameMessage>? Told;

    /// <summary>Called to open the form for name and number.</summary>
    public static Action<RealNameRequest>? Asked;

    /// <summary>Speeds up the counted minutes, for tests.</summary>
    public float TimeSpeed = 1;

    float timer = SecondsBeforeFirst;
    double lastStep;
    bool canUpdateLogic, isMenuOpen, isMinimised;

    /// <summary>Whether a minor has been given each warning today.</summary>
    bool isAwakeCheckRemainTime, isFirstLessThan10Min;

    public static RealNameController? INSTANCE { get => field.Alive(); private set; }

    public static bool IsOn =>
        LimitPay || LimitTime || LimitPayCheck || LimitRealName || LimitFirtEnterRealName || UseExternalRealName;

    /// <summary>
    /// The age by year of birth. Until the check is answered, it follows from the number that the player typed.
    /// </summary>
    static int Age => ServerClock.Now.Year - (Profile.isUserLogin ? Profile.bornYear : Profile.cachedPersonBornYear);

    static string TimeLeft => Math.Max(ChildPlayTime - PlayTime.Today, 0) is > 0 and var left
        ? WordResources.Format("realname_left_hours", left / 60, left % 60)
        : WordResources.Format("realname_left", 0);

    /// <summary>Asks whether the player may spend this amount.</summary>
    public static void Buy(string payName, decimal price, Action<bool> answered)
    {
        if (Profile.isLoginOrVerifying)
        {
            string? refusal = LimitPay ? SpendingLimits.Refusal(Age, price) : null;
            if (refusal != null) Told?.Invoke(new(() => refusal));
            answered(refusal == null);
        }
        else if (LimitRealName && Asked != null)
            Asked(new(Ended: () => Buy(payName, price, answered), Closed: () => answered(!LimitPayCheck)));
        else answered(true);
    }

    /// <summary>Tells whether a menu is open. Messages due during a mission are held back until then.</summary>
    public void SetMenuOpen(bool isOpen)
    {
        if (isMenuOpen == isOpen || !IsReady) return;
        canUpdateLogic = true;
        isMenuOpen = isOpen;
        Tell();
    }

    protected override void Created()
    {
        if (INSTANCE != null) return;
        INSTANCE = this;
        Profile.LoadAll();
        LimitPay = LimitTime = LimitPayCheck = LimitRealName = Constants.hasForcedRealName;
        LimitFirtEnterRealName = Constants.hasFirtEnterRealName;
        UseExternalRealName = Constants.useExternalRealName;
        lastStep = Clock.Uptime;
    }

    protected override void Started()
    {
        if (INSTANCE == this) LoadRules();
    }

    protected override void Step()
    {
        if (INSTANCE != this) return;
        float passed = (float)(Clock.Uptime - lastStep);
        lastStep = Clock.Uptime;
        if (Input.Happened(InputKind.Minimised)) SetMinimised(true);
        if (Input.Happened(InputKind.Restored)) SetMinimised(false);
        if (!IsReady) return;

        PollLogin();
        if (isMinimised || !canUpdateLogic) return;
        timer += passed * TimeSpeed;
        if (timer < 60) return;
        timer = 0;
        Tick();
    }

    void SetMinimised(bool isMinimised)
    {
        this.isMinimised = isMinimised;
        PostUserData(enterGame: !isMinimised, null);
    }

    /// <summary>Called after each minute of play.</summary>
    void Tick()
    {
        RetryRules();
        if (!IsOn) return;
        CheckDay();
        PlayTime.AddMinute();
        Tell();
    }

    void CheckDay()
    {
        if (ServerClock.IsSet && PlayTime.BeginDay()) isAwakeCheckRemainTime = isFirstLessThan10Min = false;
    }

    void Tell()
    {
        if (!isMenuOpen || !IsOn) return;
        CheckDay();
        if (FindMessage() is { } message) Told?.Invoke(message);
    }

    RealNameMessage? FindMessage()
    {
        if (!Profile.isLoginOrVerifying)
            return LimitRealName && PlayTime.Total >= TouristTimeLoginTime ? new(Word("realname_guest"), SignIn) : null;
        if (!LimitTime || Age >= AdultAge) return null;
        if (ServerClock.Now.Hour is < MorningHour or >= NightHour) return Bar("realname_night");
        int left = ChildPlayTime - PlayTime.Today;
        if (left <= 0) return Bar("realname_over");

        bool isLast = left <= LastMinutes;
        if (isAwakeCheckRemainTime && (isFirstLessThan10Min || !isLast)) return null;
        string rule = WordResources.GetWord(isAwakeCheckRemainTime ? "realname_last" : "realname_day");
        isAwakeCheckRemainTime = true;
        isFirstLessThan10Min = isLast;
        return new(() => $"{rule}\n\n{TimeLeft}");
    }

    /// <summary>A message that can only be answered by quitting the game.</summary>
    static RealNameMessage Bar(string word) => new(Word(word), ExitGame);

    static Func<string> Word(string key) => () => WordResources.GetWord(key);
}
