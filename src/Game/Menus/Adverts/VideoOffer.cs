namespace Linxi.Game;

/// <summary>A button that plays a video for a reward. Its screen shows it only while there is one.</summary>
public sealed class VideoOffer : Component
{
    const float SecondsBetweenChecks = 1;

    public Button button;

    /// <summary>The reward: "Gold" or "Energy".</summary>
    public string kind = VideoController.Gold;

    /// <summary>Uses the videos of the store that sells this edition, and asks before playing one.</summary>
    public bool isVendor;

    /// <summary>Shows how long the player has to wait for the next video. Without it, the button hides for that time.</summary>
    public Label? timeLabel;

    /// <summary>The grid to arrange again when the button appears or hides.</summary>
    public Grid? grid;

    double nextCheck;

    VideoLogic Logic => isVendor ? VideoLogic.Vendor : VideoLogic.Main;

    protected override void Created() => button.Clicked += Click;

    protected override void Enabled()
    {
        button.Owner.Active = false;
        grid?.Arrange();
        Check();
    }

    protected override void Step()
    {
        if (Time.Real >= nextCheck) Check();
    }

    void Click()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        if (!Logic.IsOffered || !Logic.IsVideoTimeOk) return;
        if (isVendor)
        {
            MessageBox.Show(MessageBox.TAG_OPPOVIVO_CONFIRM, message: $"{Logic.Left}", onOk: VideoController.WatchVendor);
            return;
        }
        if (timeLabel != null) Logic.StartWait();
        VideoController.Watch(kind);
        nextCheck = 0;
    }

    void Check()
    {
        nextCheck = Time.Real + SecondsBetweenChecks;
        if (TimeData.isTimeSet) VideoController.CheckClock();
        bool isOffered = Logic.IsOffered && (timeLabel != null || Logic.IsVideoTimeOk);
        if (isOffered != button.Owner.Active)
        {
            button.Owner.Active = isOffered;
            grid?.Arrange();
        }
        if (isOffered && timeLabel != null) timeLabel.Text = WaitText;
    }

    string WaitText => Logic.Wait is { Ticks: > 0 } wait
        ? WordResources.Format("video_wait", CommonTools.FormatTime(TimeSpan.FromSeconds(Math.Ceiling(wait.TotalSeconds))))
        : WordResources.GetWord("video_ready");
}
