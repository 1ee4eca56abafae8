namespace Linxi.Game;

/// <summary>Loads the notices and all other settings that operators can change: at the start, and again every hour.</summary>
public sealed class NoticeController : Component
{
    const float RefreshSeconds = 3600;

    // Starting a server and the network takes several threads, which the first frame needs.
    const float FirstWait = 0.3f;
    const int MaxPictures = 50;
    const long MillisecondsPerDay = 24 * 3600 * 1000;

    double nextRefresh;

    /// <summary>Whether the server didn't answer at the start. Once it tells the time, it is asked for the rest again.</summary>
    bool isServerAway;

    /// <summary>The language of the loaded notices; empty before the first request.</summary>
    string language = "";

    public static NoticeController? INSTANCE { get => field.Alive(); private set; }

    /// <summary>The number of replies that screens may wait for. Whoever adds a request subtracts it when it has ended.</summary>
    public static int semophore
    {
        get;
        set
        {
            field = value;
            isWebTextLoaded |= value == 0;
        }
    }

    /// <summary>Whether the first replies have arrived or failed.</summary>
    public static bool isWebTextLoaded { get; private set; }

    /// <summary>Raised after the notices were requested. The argument tells whether the server sent them.</summary>
    public static event Action<bool>? NoticesGot;

    protected override void Created()
    {
        if (INSTANCE != null)
        {
            Owner.Destroy();
            return;
        }
        INSTANCE = this;
        Profile.LoadAll();
        ContactData.LoadContactData();
        NoticeDatas.MapJson(Profile.LoadNoticeData());
        ProvinceDatas.Load();
        if (ChinaConfigure.data.tonedDown) TonedDownMode.Set(isOn: true, hasNoBlood: true);

        nextRefresh = Clock.Uptime + FirstWait;
    }

    protected override void Step()
    {
        if (Clock.Uptime >= nextRefresh || (isServerAway && TimeData.isTimeSet))
        {
            nextRefresh = Clock.Uptime + RefreshSeconds;
            if (language == "") AskFirst();
            else LoadOthers();
        }
        else if (language != "" && language != Profile.Language) LoadNotices();
    }

    void AskFirst()
    {
        TimeData.Load(LoadOthers, () =>
        {
            LoadOthers();
            isServerAway = true;
        });
        Ask(WebURLUtil.COMMON_SERVER, "channel_config", LoadFourNetEnd);
    }

    void LoadOthers()
    {
        isServerAway = false;
        semophore++;
        MonthCardController.LoadData(() => semophore--);
        AskCounted("help_str", LoadContactEnd);
        LoadNotices();
        Ask("_SignupPhone_", LoadSignupPhoneSuccess);
        Ask("_RiverCrabCode_", LoadRiverCrabSuccess, LoadRiverCrabFailed);
        Ask("_VideoCode_", LoadVideoSuccess);
        AskCounted("shop_discount", LoadDiscountEnd);
    }

    void LoadNotices()
    {
        language = Profile.Language;
        AskCounted("activity_str", LoadNoticeEnd, LoadNoticeFailed);
    }

    static void AskCounted(string name, Action<string> end, Action? failed = null)
    {
        semophore++;
        Ask(name, reply => { end(reply); semophore--; }, () => { failed?.Invoke(); semophore--; });
    }

    static void Ask(string name, Action<string> end, Action? failed = null) => Ask(WebURLUtil.MAIN_SERVER, name, end, failed);

    static void Ask(string server, string name, Action<string> end, Action? failed = null) => WebTextRequest.Request(
        WebURLUtil.Address(server, "q?k=lvldbmsg&para=", name),
        request => end(request.text),
        request =>
        {
            Log.Warning($"No answer for {name}: {request.error}");
            failed?.Invoke();
        }).Owner.Survive();

    static void WarnUnreadable(string name) => Log.Warning($"The server's {name} cannot be read");

    static void LoadFourNetEnd(string reply)
    {
        if (ProvinceDatas.MapJson(ProvinceDatas.list, reply)) ProvinceDatas.Save();
        else WarnUnreadable("provinces");
    }

    static void LoadContactEnd(string reply)
    {
        if (ContactData.Read(reply) is not { } contact)
        {
            WarnUnreadable("contacts");
            return;
        }
        NoticeDatas.contactData = contact;
        ContactData.SaveContactData();
    }

    static void LoadNoticeEnd(string reply)
    {
        var known = NoticeDatas.dataList.Select(notice => notice.id).ToHashSet();
        if (!NoticeDatas.MapJson(reply))
        {
            WarnUnreadable("notices");
            LoadNoticeFailed();
            return;
        }
        NoticeDatas.HaveNewNotice |= NoticeDatas.dataList.Exists(notice => !known.Contains(notice.id));
        Profile.SetNoticeData(reply);
        NoticeProgressDatas.INSTANCE.OnWebNoticeGot();
        NoticesGot?.Invoke(true);
        LoadPictures();
    }

    static void LoadNoticeFailed()
    {
        NoticeProgressDatas.INSTANCE.OnWebNoticeGot();
        NoticesGot?.Invoke(false);
        LoadPictures();
    }

    static void LoadPictures()
    {
        var wanted = NoticeDatas.dataList.Select(notice => notice.noticeImage.Trim()).Where(name => name != "").Distinct()
            .Take(MaxPictures).ToList();
        foreach (string name in NoticeDatas.TEXTURES.Keys.Except(wanted).ToList())
        {
            NoticeDatas.TEXTURES.Remove(name, out var old);
            old!.Dispose();
        }

        var missing = wanted.Except(NoticeDatas.TEXTURES.Keys).ToList();
        int awaited = missing.Count;
        NoticeDatas.isLoaded |= awaited == 0;
        foreach (string name in missing) WebImgRequest.Request(name, LoadImageEnd, LoadImageEnd).Owner.Survive();

        void LoadImageEnd(WebImgRequest request)
        {
            if (request.texture != null) NoticeDatas.TEXTURES[request.imgName] = request.texture;
            else Log.Warning($"The picture {request.imgName} is missing: {request.error}");
            NoticeDatas.isLoaded |= --awaited == 0;
        }
    }

    static void LoadSignupPhoneSuccess(string reply)
    {
        Profile.isSignupPhoneShow = NamesThisVersion(Items(reply));
        DebugUI.Log($"SignUpPhone:{Profile.isSignupPhoneShow}:{Constants.VERSION_CODE}:");
    }

    static void LoadRiverCrabSuccess(string reply)
    {
        string[] items = Items(reply);
        bool isOn = NamesThisVersion(items);
        TonedDownMode.Set(isOn, isOn && items[^1] == "NoBlood");
        DebugUI.Log($"RiverCrab0:{isOn}");
        if (items.Length == 0) return;
        long now = NoticeDatas.GetApplicationMilliSecond(NoticeDatas.ApplicationNowTime);
        Profile.lastNoRiverCrabTime = isOn ? "0" : now.ToString();
        Profile.UpdateBase();
    }

    /// <summary>
    /// Decides on the toned-down mode when the server doesn't answer. An edition that starts in it
    /// leaves it off for a day after the server last did.
    /// </summary>
    static void LoadRiverCrabFailed()
    {
        if (!ChinaConfigure.data.tonedDown || !long.TryParse(Profile.lastNoRiverCrabTime, out long last)) return;
        bool isOn = NoticeDatas.GetApplicationMilliSecond(NoticeDatas.ApplicationNowTime) - last >= MillisecondsPerDay;
        TonedDownMode.Set(isOn, hasNoBlood: isOn);
    }

    static void LoadVideoSuccess(string reply)
    {
        Profile.isControlledPlayVideo |= NamesThisVersion(Items(reply));
        DebugUI.Log($"isPlayVideo:{Constants.isPlayVideo}:{Constants.VERSION_CODE}:");
    }

    static void LoadDiscountEnd(string reply)
    {
        if (DiscountData.MapJson(reply) is { } sale) DiscountData.Current = sale;
        else WarnUnreadable("discounts");
    }

    // Splits a list of version codes, for which a setting holds.
    static string[] Items(string reply) => reply.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);

    static bool NamesThisVersion(string[] items) => items.Contains(Constants.VERSION_CODE.ToString());
}
