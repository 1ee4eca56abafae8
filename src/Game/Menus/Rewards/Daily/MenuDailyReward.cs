namespace Linxi.Game;

/// <summary>The calendar of the daily reward: one week as a row of supply tags.</summary>
[MenuScreen(1007, "daily")]
public sealed class MenuDailyReward : MenuPopup
{
    const int ToastSeconds = 5;

    public SceneObject calendar, rewardBtnObj, waiting;
    public ListStatus status;
    public Label weekLabel, addLabel, remainTimeLabel;
    public List<MenuDailyRewardItem> items = [];

    /// <summary>Whether the calendar has opened by itself, not by a click, so that an offer may follow.</summary>
    static bool isAutoShow;

    bool isDue;
    int? shownSeconds;

    /// <summary>Opens the calendar on the main page if a reward waits, and otherwise may make an offer.</summary>
    public static void OpenOnNewDay()
    {
        if (!Menu.INSTANCE!.isQuiet) DailyRewardData.Load(End, Offer);

        static void End()
        {
            if (!DailyRewardData.IsNextDay || DailyRewardData.IsClaiming) Offer();
            else if (Menu.INSTANCE!.Top is MenuMain)
            {
                isAutoShow = true;
                Menu.INSTANCE.Announce("daily");
            }
        }
    }

    public override void Show()
    {
        base.Show();
        if (!DailyRewardData.IsFresh) Load();
    }

    public override void Refresh()
    {
        calendar.Active = DailyRewardData.IsLoaded;
        if (!DailyRewardData.IsLoaded) return;
        status.Owner.Active = false;
        weekLabel.Text = WordResources.Format("daily_week", DailyRewardData.FirstRow / DailyRewardData.DaysOfWeek + 1);
        foreach (var (day, item) in items.Index())
            item.SetItem(StateOf(day), DailyRewardData.RewardOf(day));
        ShowWhatIsLeft();
    }

    public void RewardClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        DailyRewardData.Claim();
        Refresh();
    }

    protected override void Created() => DailyRewardData.Answered += ClaimEnd;

    protected override void Step()
    {
        if (!DailyRewardData.IsLoaded) return;
        if (isDue == DailyRewardData.IsNextDay)
        {
            ShowTime();
            return;
        }
        ShowWhatIsLeft();
        // Midnight has passed.
        if (isDue) Load();
    }

    protected override void HideEnd()
    {
        base.HideEnd();
        if (isAutoShow) Offer();
        isAutoShow = false;
    }

    protected override void Destroyed() => DailyRewardData.Answered -= ClaimEnd;

    static void Offer() => SaleDesk.Announce(NewPromotion.LauchMainMenuSales());

    static RewardState StateOf(int day) =>
        day < DailyRewardData.DayOfWeek ? RewardState.Taken
        : day > DailyRewardData.DayOfWeek ? RewardState.Far
        : DailyRewardData.IsClaiming ? RewardState.Waiting
        : DailyRewardData.IsNextDay ? RewardState.Ready
        : RewardState.Far;

    void Load()
    {
        if (!DailyRewardData.IsLoaded) status.Wait();
        DailyRewardData.Load(Refresh, LoadFailed);
    }

    void LoadFailed()
    {
        if (!DailyRewardData.IsLoaded)
        {
            status.Tell("daily_failed", orRetry: Load);
            return;
        }
        // The state of the last successful answer stays.
        Toast.Show(WordResources.GetWord("daily_failed"), ToastSeconds);
        Refresh();
    }

    void ShowWhatIsLeft()
    {
        isDue = DailyRewardData.IsNextDay;
        addLabel.Text = isDue && !DailyRewardData.IsClaiming && DailyRewardData.rewardAdd != ""
            ? WordResources.Format("daily_add", RewardRow.Text(DailyRewardData.rewardAdd))
            : "";
        waiting.Active = DailyRewardData.IsClaiming;
        rewardBtnObj.Active = isDue && !DailyRewardData.IsClaiming;
        remainTimeLabel.Owner.Active = !isDue && !DailyRewardData.IsClaiming;
        shownSeconds = null;
        ShowTime();
    }

    void ShowTime()
    {
        int seconds = DailyRewardData.RemainSeconds;
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        remainTimeLabel.Text = WordResources.Format("23002", CommonTools.FormatTime(seconds));
    }

    void ClaimEnd(bool isGranted)
    {
        if (!isGranted) Toast.Show(WordResources.GetWord("daily_refused"), ToastSeconds);
        if (!isGranted || !DailyRewardData.IsLoaded)
        {
            calendar.Active = DailyRewardData.IsLoaded;
            Load();
        }
        else if (Owner.Active)
        {
            // The dialog with the goods follows. When it closes, the menu refreshes this screen.
            items.Find(item => item.claimable.State == RewardState.Waiting)?.claimable.Take();
            ShowWhatIsLeft();
        }
    }
}
