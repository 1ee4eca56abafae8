namespace Linxi.Game;

/// <summary>
/// The news on the main page. They change after a while, by a swipe or an arrow, and a click follows their link.
/// </summary>
public sealed class MenuMainNews : Component, IWidgetListener
{
    const float UpdateInterval = 15, CheckInterval = 1;

    // The longer distance turns the page while the button is still down. A click may move by the shorter one.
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

    /// <summary>Updates the list of news, some of which end when money, goods or the language change.</summary>
    public void Refresh()
    {
        if (IsDestroyed) return;
        NewsDatas.Load(Refresh);
        List<NewsData> topical = [.. NewsDatas.datas];
        if (topical.SequenceEqual(news)) return;
        int index = currentIndex < news.Count ? topical.IndexOf(news[currentIndex]) : 0;
        news = topical;
        Owner.Active = news.Count > 0;
        indexer.SetCount(news.Count);
        foreach (var arrow in Owner.GetAllBelow<UIButtonAction>())
            arrow.Owner.Active = news.Count > 1;
        if (news.Count > 0) Check(Math.Max(index, 0));
    }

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
        if (!CanGo(shown)) return;
        AudioManager.INSTANCE.Play("UI/button1");
        if (PageBox.IsPage(shown.URL)) PageBox.Show(shown.URL);
        else if (shown.Offer is { } offer) SaleDesk.Open(offer);
        else Menu.INSTANCE?.Go(shown.URL);
    }

    protected override void Created()
    {
        foreach (var arrow in Owner.GetAllBelow<UIButtonAction>())
            arrow.action = TurnClick;
    }

    protected override void Step()
    {
        updateTimer += Time.RealDelta;
        if (updateTimer >= UpdateInterval && Menu.INSTANCE is not { isQuiet: true }) Turn(1);
    }

    static bool CanGo(NewsData shown) =>
        PageBox.IsPage(shown.URL) || (shown.IsOffer ? shown.Offer is { CanBuy: true } : MenuScreens.Find(shown.URL) != null);

    void TurnClick(int by)
    {
        AudioManager.INSTANCE.Play("UI/tab");
        Turn(by);
    }

    void TurnAfter(float swipe)
    {
        if (Math.Abs(moveX) <= swipe || Time.Real - lastCheckTime <= CheckInterval) return;
        Turn(moveX > 0 ? -1 : 1);
        lastCheckTime = Time.Real;
        moveX = 0;
    }

    /// <param name="by">1 for the next news, which come from the right, or −1 for those before.</param>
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
        titleLabel.Text = shown.TITLE;
        contentLabel.Text = shown.CONTENT;
        pressTip.Owner.Active = CanGo(shown);
        pressTip.Word = shown.IsOffer ? "news_buy" : "news_tip";
        indexer.SetIndex(index);
        ShowPicture();
        if (uiTexture.Texture == null) WebImgRequest.Request(shown.IMG, LoadImgEnd, LoadImgFailed);
    }

    void ShowPicture()
    {
        uiTexture.Texture = NewsDatas.GetTexture(news[currentIndex].IMG);
        defaultObj.Active = uiTexture.Texture == null;
    }

    // Other news may be shown by now.
    void LoadImgEnd(WebImgRequest request)
    {
        NewsDatas.AddTexture(request.imgName, request.texture!);
        if (!IsDestroyed && news.Count > 0) ShowPicture();
    }

    static void LoadImgFailed(WebImgRequest request) => Log.Info($"The picture {request.imgName} is missing: {request.error}");
}
