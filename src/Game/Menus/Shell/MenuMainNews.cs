namespace Linxi.Game;

/// <summary>The news on the main page. They turn by themselves or by a swipe, and a click follows their link.</summary>
public sealed class MenuMainNews : Component, IWidgetListener
{
    const float UpdateInterval = 15, CheckInterval = 1, Swipe = 20;
    const float SlideFrom = 380, SlideSeconds = 0.35f;

    public SceneObject page;
    public Image uiTexture;
    public Label titleLabel, contentLabel, pressTip;
    public MenuMainIndexer indexer;

    List<NewsData> news = [];
    int currentIndex;
    float updateTimer, moveX;
    double lastCheckTime = double.NegativeInfinity;

    public void OnPress(bool isDown)
    {
        if (isDown) moveX = 0;
    }

    public void OnDrag(Vector2 delta)
    {
        moveX += delta.X;
        if (Math.Abs(moveX) <= Swipe || Time.Real - lastCheckTime <= CheckInterval) return;
        Turn(moveX > 0 ? -1 : 1);
        lastCheckTime = Time.Real;
        moveX = 0;
    }

    public void OnClick()
    {
        var shown = news[currentIndex];
        if (!shown.CanGo) return;
        AudioManager.INSTANCE.Play("UI/button1");
        if (shown.IsPage) PageBox.Show(shown.URL);
        else Menu.INSTANCE?.Go(shown.URL);
    }

    protected override void Created()
    {
        news = NewsData.Shipped();
        Owner.Active = news.Count > 0;
        indexer.SetCount(news.Count);
        if (news.Count > 0) Check(0);
    }

    protected override void Step()
    {
        updateTimer += Time.RealDelta;
        if (updateTimer >= UpdateInterval) Turn(1);
    }

    /// <param name="by">1 for the next, which comes from the right, −1 for the one before.</param>
    void Turn(int by)
    {
        Check((currentIndex + by + news.Count) % news.Count);
        page.LocalPosition = new(by * SlideFrom, 0, 0);
        TweenPosition.Begin(page, SlideSeconds, Vector3.Zero).method = UITweener.Method.EaseOut;
    }

    void Check(int index)
    {
        currentIndex = index;
        updateTimer = 0;
        var shown = news[index];
        uiTexture.Texture = Assets.Get<Texture>(shown.IMG);
        titleLabel.Word = shown.TITLE;
        contentLabel.Word = shown.CONTENT;
        pressTip.Owner.Active = shown.CanGo;
        indexer.SetIndex(index);
    }
}
