namespace Linxi.Game;

/// <summary>The news on the main page. They turn by themselves, by a swipe or an arrow, and a click follows their link.</summary>
public sealed class MenuMainNews : Component, IWidgetListener
{
    const float UpdateInterval = 15, CheckInterval = 1;

    // The longer one turns the page while the button is still down. A click may tremble by the shorter one.
    const float Swipe = 20, ShortSwipe = 10;
    const float SlideFrom = 380, SlideSeconds = 0.35f;

    public SceneObject page, defaultObj;
    public Image uiTexture;
    public Label titleLabel, contentLabel, pressTip;
    public MenuMainIndexer indexer;

    List<NewsData> news = [];
    int currentIndex;
    float updateTimer, moveX;
    double lastCheckTime = double.NegativeInfinity;

    public void OnPress(bool isDown)
    {
        if (!isDown) TurnAfter(ShortSwipe);
        moveX = 0;
    }

    public void OnDrag(Vector2 delta)
    {
        moveX += delta.X;
        TurnAfter(Swipe);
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
        foreach (var arrow in Owner.GetAllBelow<UIButtonAction>())
        {
            arrow.action = Turn;
            arrow.Owner.Active = news.Count > 1;
        }
        if (news.Count > 0) Check(0);
    }

    protected override void Step()
    {
        updateTimer += Time.RealDelta;
        if (updateTimer >= UpdateInterval) Turn(1);
    }

    void TurnAfter(float swipe)
    {
        if (Math.Abs(moveX) <= swipe || Time.Real - lastCheckTime <= CheckInterval) return;
        Turn(moveX > 0 ? -1 : 1);
        lastCheckTime = Time.Real;
        moveX = 0;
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
        titleLabel.Word = shown.TITLE;
        contentLabel.Word = shown.CONTENT;
        pressTip.Owner.Active = shown.CanGo;
        pressTip.Word = shown.IsOffer ? "news_buy" : "news_tip";
        indexer.SetIndex(index);
        ShowPicture(shown);
        if (shown.Picture == null) WebImgRequest.Request(shown.IMG, LoadImgEnd, LoadImgFailed);
    }

    void ShowPicture(NewsData shown)
    {
        uiTexture.Texture = shown.Picture;
        defaultObj.Active = shown.Picture == null;
    }

    // The banner may have turned meanwhile.
    void LoadImgEnd(WebImgRequest request)
    {
        NewsData.AddTexture(request.imgName, request.texture!);
        if (!IsDestroyed) ShowPicture(news[currentIndex]);
    }

    static void LoadImgFailed(WebImgRequest request) => Log.Info($"The picture {request.imgName} is missing: {request.error}");
}
