namespace Linxi.Game;

/// <summary>
/// A pin on a map for one kind of mission: whether it is open, how far the player is, and what must be downloaded.
/// </summary>
public sealed class MenuMissionPoint : Component
{
    const float GrowSeconds = 0.25f, SelectedScale = 1.19f;
    const int ToastSeconds = 3;

    public Color openColor, selectedColor, grayColor;

    /// <summary>The part that grows when the pin is selected.</summary>
    public SceneObject body;
    public Button pin;
    public Sprite icon, edge, progressFillSprite;
    public Label titleLabel, noteLabel;
    public SceneObject selectedObj, lockObj;

    /// <summary>Marks a kind of mission that has just opened.</summary>
    public SceneObject tipObj;

    /// <summary>Resets the difficulty of the money missions, or skips the wait for an activity.</summary>
    public Button refreshBtn;
    public Label refreshCostLabel;

    MenuMissionBundleLoader? bundleLoader;
    int? shownSeconds;

    public int mapIndex { get; private set; }
    public CMissionName missionName { get; private set; }
    public bool isChecked { get; private set; }
    public bool isOpen { get; private set; }

    public bool shouldDownload => bundleLoader is { shouldDownload: true };

    /// <summary>
    /// Whether the point downloads what its missions need. Money and boss missions play where the story does, and leave it to
    /// that point.
    /// </summary>
    bool Downloads => missionName is not (CMissionName.MoneyEasy or CMissionName.Boss);

    /// <summary>The map whose list has these missions. Those that belong to no map are listed on the first.</summary>
    int ListedOn => missionName is CMissionName.Sniper or CMissionName.WeaponLearn ? 0 : mapIndex;

    MoneyMission? MoneyTerms => isOpen && missionName == CMissionName.MoneyEasy
        && StgDataMapResource.INSTANCE.GetStgHead(mapIndex, missionName,
            ProfileStgData.GetStgData(mapIndex).selectedMoneyEasyMissionIndex)
            is { } config ? MoneyMission.For(mapIndex, config) : null;

    /// <summary>The map's activity if this is its point and open, or null.</summary>
    internal MissionActData? Activity => isOpen && missionName == CMissionName.ACTIVITY ? MissionActDatas.Get(mapIndex) : null;

    MenuMissionMap Map => field ??= Owner.GetAbove<MenuMissionMap>()!;
    MenuMissionField? Field => field ??= Owner.GetAbove<MenuMissionField>();

    public void Set(int map, CMissionName kind)
    {
        (mapIndex, missionName) = (map, kind);
        icon.Image = $"mission_{kind}";
        titleLabel.Word = $"mission_kind_{kind}";
    }

    public void ResetState()
    {
        Owner.Active = MissionUnlock.IsMapOpen(mapIndex) && MissionUnlock.Exists(mapIndex, missionName);
        if (!Owner.Active) return;
        isOpen = MissionUnlock.IsOpen(mapIndex, missionName);
        if (bundleLoader is not { isDownloading: true }) bundleLoader = isOpen ? NewLoader() : null;
        progressFillSprite.FillAmount = isOpen ? Progress() : 0;
        var terms = MoneyTerms;
        refreshBtn.Owner.Active = terms is { CanReset: true };
        refreshCostLabel.Text = $"{terms?.ResetPrice}g";
        shownSeconds = null;
        ShowTip();
        ShowNote();
        Tint();
    }

    public void ShowTip() => tipObj.Active = MissionTips.IsDue(mapIndex, missionName);

    public void SetChecked(bool check)
    {
        isChecked = check;
        selectedObj.Active = check;
        Tint();
        TweenScale.Begin(body, GrowSeconds, new(new Vector2(check ? SelectedScale : 1), 1)).method =
            check ? UITweener.Method.DampOut : UITweener.Method.EaseOut;
    }

    /// <summary>Selects the point. If it is selected already, Enter starts the mission.</summary>
    public void MissionClick()
    {
        if (isOpen)
        {
            if (Downloads) bundleLoader?.Download();
            if (Activity != null && tipObj.Active) Map.Screen.missionInfo.activity.tournamentTipObj.Active = true;
            Map.SetTipSeen(missionName);
        }
        if (!isChecked)
        {
            AudioManager.INSTANCE.Play("UI/tab");
            if (Activity != null) PlayerName.AskOnce();
            Map.CheckMissionPoint(this);
            Focus.Current = Map.Selected?.pin;
            return;
        }
        bool isByPointer = Input.WentUp(Key.MouseLeft) || Input.Happened(InputKind.TouchUp);
        if (!isByPointer && !Constants.isTutorial) Map.Screen.missionInfo.StartClick();
    }

    public void RefreshClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        if (Activity is { actState: ActState.CoolingDown } activity)
        {
            MessageBox.Show(MessageBox.TAG_REFRESH_ACTIVITY, activity.SkipWait());
            return;
        }
        if (MoneyTerms is not { CanReset: true } terms) return;
        var price = new Price(MoneyType.Gold, terms.ResetPrice);
        MessageBox.Show(MessageBox.TAG_REFRESH_MONEY,
            new Deal(price, () => MoneyTerms == terms, () => MoneyMission.Reset(mapIndex)));
    }

    protected override void Step()
    {
        if (bundleLoader is { isDownloading: true }) ShowNote();
        else if (Activity is { } activity && activity.SecondsLeft != shownSeconds) ShowActivity(activity);
    }

    protected override void LateStep() => Owner.LocalScale = new(new Vector2(Field?.PointScale ?? 1), 1);

    MenuMissionBundleLoader NewLoader()
    {
        string bundles = Activity?.Bundles ?? StgDataMapResource.INSTANCE.GetStgBundleString(ListedOn, missionName);
        if (missionName == CMissionName.WeaponLearn) bundles += "," + DailyChallenge.Weapon;
        var loader = MenuMissionBundleLoader.GetLoader(bundles);
        loader.downloadEndDelegate = DownloadEnd;
        loader.downloadFailedDelegate = DownloadFailed;
        return loader;
    }

    void DownloadEnd()
    {
        if (!IsDestroyed) Map.Screen.Reselect();
    }

    void DownloadFailed()
    {
        if (IsDestroyed) return;
        Toast.Show(WordResources.GetWord("mission_download_failed"), ToastSeconds);
        ShowNote();
    }

    /// <summary>The share of missions that are cleared. Money missions, challenges and activities have no end.</summary>
    float Progress()
    {
        if (missionName is CMissionName.MoneyEasy or CMissionName.WeaponLearn or CMissionName.ACTIVITY) return 0;
        float cleared = ProfileStgData.GetStgData(ListedOn).GetIndex(missionName);
        return cleared / StgDataMapResource.INSTANCE.MissionLength(ListedOn, missionName);
    }

    /// <summary>Updates the time that runs each second, and the price of not waiting for it.</summary>
    void ShowActivity(MissionActData activity)
    {
        shownSeconds = activity.SecondsLeft;
        refreshBtn.Owner.Active = activity.actState == ActState.CoolingDown;
        refreshCostLabel.Text = $"{activity.SkipPrice}g";
        ShowNote();
    }

    void ShowNote() => noteLabel.Text =
        !isOpen ? WordResources.Format("mission_lock", MissionUnlock.OpensAfter(missionName))
        : bundleLoader is { isDownloading: true }
            ? WordResources.Format("mission_downloading", $"{100 * bundleLoader.progress:0.0}")
        : !shouldDownload ? Activity is { } activity ? ActText.Countdown(activity) : ""
        : WordResources.GetWord(Downloads ? "mission_download" : "mission_download_story");

    void Tint()
    {
        lockObj.Active = !isOpen;
        icon.Color = titleLabel.Color = isOpen ? openColor : grayColor;
        edge.Color = isChecked ? selectedColor : icon.Color;
    }
}
