namespace Linxi.Game;

/// <summary>The screen of the trader who takes bottle caps.</summary>
[MenuScreen(2014, "caps")]
public sealed class MenuExchange : MenuPopup
{
    const float LongestVisit = 3600, CountSeconds = 0.5f;
    const int ToastSeconds = 2;

    public SceneObject shelf;
    public ListStatus status;
    public List<CapExchangeUIItem> itemList = [];
    public Label capNumber, timeLabel;
    public Button renewButton;

    float openTime;
    int shownSeconds;

    public override void Show()
    {
        openTime = 0;
        capNumber.Text = $"{Profile.Cap}";
        base.Show();
        Load();
    }

    public override void Refresh()
    {
        shelf.Active = CapExchange.IsLoaded;
        RefreshCaps();
        if (!CapExchange.IsLoaded) return;
        status.Owner.Active = false;
        foreach (var item in itemList) item.Refresh();
        renewButton.Label!.Text = WordResources.Format("caps_renew", CapExchange.Renew().Price.Text);
        shownSeconds = -1;
    }

    public void RefreshClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        MessageBox.Show(MessageBox.TAG_REFRESH_CAPMENU, CapExchange.Renew(), onOk: Refresh);
    }

    protected override void Step()
    {
        openTime += Time.RealDelta;
        if (openTime > LongestVisit && TakesKeys)
        {
            openTime = 0;
            Menu.INSTANCE!.Close(this);
        }
        if (CapExchange.IsLoaded) CountDown();
    }

    void Load()
    {
        if (!CapExchange.IsLoaded) status.Wait();
        CapExchange.RequestForCaps(() => { if (!IsDestroyed) Refresh(); }, LoadFailed);
    }

    void LoadFailed(string word)
    {
        if (IsDestroyed) return;
        if (CapExchange.IsLoaded) Toast.Show(WordResources.GetWord(word), ToastSeconds);
        else status.Tell(word, orRetry: Load);
    }

    void CountDown()
    {
        var left = CapExchange.UntilNextDraw;
        if (left < TimeSpan.Zero)
        {
            CapExchange.Update();
            Refresh();
            left = CapExchange.UntilNextDraw;
        }
        int seconds = (int)left.TotalSeconds;
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        timeLabel.Text = WordResources.Format("caps_next", CommonTools.FormatTime(TimeSpan.FromSeconds(seconds)));
    }

    void RefreshCaps()
    {
        int shown = CommonTools.ParseInt(capNumber.Text);
        if (shown == Profile.Cap) return;
        var count = UITweener.Begin<TweenLabelNumber>(capNumber.Owner, CountSeconds);
        (count.from, count.to) = (shown, Profile.Cap);
    }
}
