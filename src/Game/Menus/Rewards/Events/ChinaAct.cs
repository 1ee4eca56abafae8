namespace Linxi.Game;

/// <summary>The main page's button to an event that rewards what the player pays or spends, while there is one.</summary>
public sealed class ChinaAct : Component
{
    const float SecondsBetweenChecks = 1;

    public NoticeType type;
    public RouteButton ActivityIcon;
    public EventClock clock;

    /// <summary>Shown while a reward can be taken.</summary>
    public SceneObject canReward;
    public Grid grid;

    double nextCheck;

    public void HaveNew() => canReward.Active = NoticeProgressDatas.GetDataByType(type) is { } running && running.CheckNew();

    protected override void Created()
    {
        clock.ended = CheckActivity;
        MoneyRecords.Recorded += HaveNew;
    }

    protected override void Enabled() => CheckActivity();

    protected override void Step()
    {
        if (Time.Real >= nextCheck) CheckActivity();
    }

    protected override void Destroyed() => MoneyRecords.Recorded -= HaveNew;

    void CheckActivity()
    {
        nextCheck = Time.Real + SecondsBetweenChecks;
        bool wasShown = ActivityIcon.Owner.Active;
        ActivityIcon.Check();
        if (ActivityIcon.Owner.Active != wasShown) grid.Arrange();
        if (!ActivityIcon.Owner.Active) return;
        clock.Watch(NoticeProgressDatas.GetDataByType(type));
        HaveNew();
    }
}
