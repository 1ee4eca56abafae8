namespace Linxi.Game;

/// <summary>
/// The notice board, with the server's notices and the game's own. "notices:complaint" opens it on the complaints.
/// </summary>
[MenuScreen(1122, "notices")]
public sealed class MenuNotice : MenuPopup
{
    const string Complaint = "complaint", DailyPicture = "server/img/news_daily", TownPicture = "UI/Backdrop";

    public RowList entries;
    public ImageTextSetter Content_TextImage;
    public SceneObject Content_GameStatus, Content_Help;
    public Label gameStatusLabel;

    /// <summary>Shown while more notices may still come.</summary>
    public SceneObject loadingCircle;
    public Button close, report;

    NoticeData chosen = new();
    Control? lastFocus;

    IEnumerable<NoticeUIItem> Rows => entries.Owner.GetAllBelow<NoticeUIItem>().Where(row => row.Owner.Active);

    public override void Show()
    {
        var wanted = Detail == Complaint ? NoticeType.COMPLAIN : NoticeType.GAME_STATUS;
        // The server may have no entry for complaints. Their panel exists all the same.
        chosen = NoticeDatas.GetDatas().Find(notice => notice.GetNoticeType() == wanted)
            ?? new NoticeData { id = -1, type = (int)wanted, noticeTitle = WordResources.GetWord("notice_complaint") };
        base.Show();
        Focus.Current = lastFocus = Rows.FirstOrDefault(row => row.data == chosen)?.Owner.Get<Control>() ?? close;
    }

    public override void Refresh()
    {
        var notices = NoticeDatas.GetDatas();
        entries.Show<NoticeUIItem, NoticeData>(notices, static (row, notice) => row.SetData(notice));
        loadingCircle.Active = !NoticeController.isWebTextLoaded;
        OnContentSelect(notices.Find(notice => (notice.id, notice.type) == (chosen.id, chosen.type)) ?? chosen);
    }

    public void OnContentSelect(NoticeData data)
    {
        chosen = data;
        foreach (var row in Rows)
            row.select.Active = row.data == data;
        var type = data.GetNoticeType();
        Content_GameStatus.Active = type == NoticeType.GAME_STATUS;
        Content_Help.Active = type == NoticeType.HELP;
        Content_TextImage.Owner.Active = !Content_GameStatus.Active && !Content_Help.Active;
        report.Owner.Active = type == NoticeType.COMPLAIN;
        gameStatusLabel.Text = ContactText.GameStatus;
        if (Content_TextImage.Owner.Active) Content_TextImage.Set(data.noticeTitle, TextOf(data), PictureOf(data));
    }

    public void ReportClick()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        ProblemReport.Tell();
    }

    protected override void Created() => NoticeController.NoticesGot += NoticesGot;

    protected override void Step()
    {
        NoticeDatas.HaveNewNotice = false;
        if (loadingCircle.Active && NoticeController.isWebTextLoaded) Refresh();
        bool isPictureLate = Content_TextImage.Owner.Active && Content_TextImage.texture.Texture != PictureOf(chosen);
        if (isPictureLate) OnContentSelect(chosen);

        // The arrow keys walk through the entries.
        if (Focus.Current == lastFocus) return;
        lastFocus = Focus.Current;
        if (TakesKeys && Focus.IsVisible && lastFocus?.Owner.Get<NoticeUIItem>() is { } row) OnContentSelect(row.data);
    }

    protected override void Destroyed() => NoticeController.NoticesGot -= NoticesGot;

    static Texture? PictureOf(NoticeData data) => data.GetNoticeType() switch
    {
        NoticeType.DAILY_REWARD => Assets.Get<Texture>(DailyPicture),
        NoticeType.COMPLAIN or NoticeType.COWARD_TALK => Assets.Get<Texture>(TownPicture),
        _ => NoticeDatas.GetTexture(data.noticeImage),
    };

    static string TextOf(NoticeData data) => data.GetNoticeType() switch
    {
        NoticeType.COMPLAIN => ContactText.Complain,
        NoticeType.COWARD_TALK => WordResources.GetWord("notice_disclaimer_text"),
        NoticeType.DAILY_REWARD => WordResources.GetWord("notice_daily_text"),
        _ => data.noticeContent,
    };

    void NoticesGot(bool isNew)
    {
        if (Owner.Active) Refresh();
    }
}
