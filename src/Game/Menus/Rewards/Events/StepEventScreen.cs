namespace Linxi.Game;

/// <summary>
/// An event with a reward for each step of what the player pays or spends. Both kinds share the layout "Menu/Rewards/StepEvent".
/// </summary>
public abstract class StepEventScreen : MenuPopup
{
    const string DateForm = "yyyy.MM.dd HH:mm";

    public Image picture;
    public Label titleLabel, labelTime, labelCurrentAmount;
    public RowList progressGrid;
    public EventClock labelRemainTime;
    public Button closeButton;

    NoticeProgressData rechargeData = null!;

    protected abstract NoticeType Type { get; }

    public override void Show()
    {
        rechargeData = NoticeProgressDatas.GetDataByType(Type)!;
        base.Show();
        labelRemainTime.Watch(rechargeData);
        Focus.Current = null;
    }

    public override void Refresh()
    {
        if (NoticeDatas.GetDataByID(rechargeData.noticeID) is not { } notice) return;
        titleLabel.Text = notice.noticeTitle;
        picture.Texture = NoticeDatas.GetTexture(notice.noticeImage);
        labelTime.Text = WordResources.Format("event_time", DateText(rechargeData.startTime), DateText(rechargeData.endTime));
        labelCurrentAmount.Text = AmountText(rechargeData.CurrentAmount);
        var steps = Enumerable.Range(0, rechargeData.Steps.Length);
        progressGrid.Show<ProgressRewardItem, int>(steps, (row, step) => row.SetData(rechargeData, step));
    }

    /// <summary>Formats an amount with its unit.</summary>
    protected abstract string AmountText(float amount);

    protected override void Created()
    {
        closeButton.Clicked += CloseClick;
        labelRemainTime.ended = () => Menu.INSTANCE!.Close(this);
        MoneyRecords.Recorded += RefreshAmount;
        NoticeController.NoticesGot += NoticesGot;
    }

    /// <summary>The arrow keys go from reward to reward.</summary>
    protected override void Step()
    {
        if (!TakesKeys || Focus.Current is { IsRunning: true }) return;
        Focus.Current = progressGrid.Owner.GetAllBelow<ProgressRewardItem>().Select(row => row.rewardButton)
            .FirstOrDefault(button => button.IsRunning, closeButton);
    }

    protected override void Destroyed()
    {
        MoneyRecords.Recorded -= RefreshAmount;
        NoticeController.NoticesGot -= NoticesGot;
    }

    /// <summary>Refreshes the screen after a purchase in a dialog above it.</summary>
    void RefreshAmount()
    {
        if (Owner.Active) Refresh();
    }

    /// <summary>Refreshes or closes the screen, as the server may have changed the event or ended it.</summary>
    void NoticesGot(bool isNew)
    {
        if (!Owner.Active) return;
        if (rechargeData.IsRunning) Refresh();
        else Menu.INSTANCE!.Close(this);
    }

    /// <summary>In the player's time zone, unlike the dates of the server's clock.</summary>
    static string DateText(string time) => CommonTools.FromJavaMillis(long.Parse(time)).ToLocalTime().ToString(DateForm);
}
