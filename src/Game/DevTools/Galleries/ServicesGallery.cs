using System.Collections;

namespace Linxi.Game;

/// <summary>
/// The scene "_services": the answers of the game server, the settings of the edition, and every box.
/// </summary>
public sealed class ServicesGallery : Component
{
    const int VisibleRequests = 14, LongestReply = 60;

    public Label clockLabel, switchesLabel, requestsLabel;
    public SceneObject noticeTemplate, boxTemplate;

    readonly List<OneShotRequest> requests = [];
    string notices = "";

    static string LongText => string.Join("\n\n", Enumerable.Repeat(WordResources.GetWord("agreement_license_text"), 4));

    protected override void Started()
    {
        Add("Quit", AndroidExitBox.Show);
        Add("Name", () => AndroidInputNameBox.Show(Profile.userName, "Name 名字", "At most 16 characters 最多16个字", Note));
        Add("Text", () => InputBox.Show("Gift code 礼品码", "", Note, () => Note("cancelled")));
        Add("Language", () => AndroidLanguageSelectBox.Show(() => Note(Profile.Language)));
        Add("Long text", () => MailController.ShowMessage(LongText));
        Add("Toast", () => Note("A toast 一条提示"));
        Add("Progress", () => StartCoroutine(ShowProgress()));
        Add("Web page", () => PageBox.Show("https://example.org/linxi?from=game"));
        Add("Till", () => Till.Order("1,200 gems 宝石", 30, answer => Note($"{answer}")));
        Add("Mail", MailController.SendMail);
        Add("Video", () => VideoController.Watch(VideoController.Gold));
        Add("Reminder", () => IPlatform.Current?.Remind(WordResources.GetWord("reminder_energy")));
        Add("Adverts", CallAdvertServer);
    }

    protected override void Step()
    {
        clockLabel.Text = $"{NoticeDatas.ApplicationNowTime:yyyy-MM-dd HH:mm:ss} UTC+8, "
            + (TimeData.isTimeSet ? "set by the server" : "not set");
        switchesLabel.Text = string.Join('\n',
        [
            $"server {WebURLUtil.Server}",
            $"version {Constants.VERSION} ({Constants.VERSION_CODE})",
            $"toned down {Profile.isRiverCrab}, no blood {Profile.isNoBlood}",
            $"videos {Profile.isControlledPlayVideo}, sign-up by phone {Profile.isSignupPhoneShow}",
            $"provinces {string.Join(' ', ProvinceDatas.list)}",
            Json.Write(ChinaConfigure.data with { backupKey = "" }).Replace(",\"", ", \""),
        ]);
        ShowNotices();
        ShowRequests();
    }

    static void Note(string text) => Toast.Show(text, 2);

    static void CallAdvertServer()
    {
        HouseGameAdLoader.LoadAd();
        AdsTransport.GetGift("LINXI", gift => Note($"A gift of type {gift?.type}"));
        AdsTransport.LoadFirstPageAds(ad => Note($"{ad?.imagelinks.Count} pictures for the first page"));
        AdsTransport.SubmitClick("linxi.butcher", AdKind.Banner);
    }

    static IEnumerator ShowProgress()
    {
        ProgressDialog.Show("Progress 进度", "It takes three seconds. 需要三秒钟。");
        double end = Time.Real + 3;
        yield return Wait.Until(() => Time.Real >= end);
        ProgressDialog.Hide();
    }

    void ShowNotices()
    {
        string current = string.Join(' ', NoticeDatas.dataList.Select(notice => notice.id)) + NoticeDatas.TEXTURES.Count;
        if (current == notices) return;
        notices = current;
        foreach (var old in noticeTemplate.Parent!.Children.Where(child => child != noticeTemplate).ToList())
            old.DestroyNow();
        foreach (var notice in NoticeDatas.dataList)
        {
            var row = WidgetGallery.AddCopy(noticeTemplate, notice.noticeTitle);
            row.GetBelow<Image>()!.Texture = NoticeDatas.TEXTURES.GetValueOrDefault(notice.noticeImage.Trim());
        }
    }

    // The addresses are cut off before the parameters, which can name the player.
    void ShowRequests()
    {
        requests.AddRange(Scene.All<OneShotRequest>().Except(requests));
        requestsLabel.Text = string.Join('\n', requests.TakeLast(VisibleRequests).Select(request =>
            $"{request.Owner.Name.Split('/')[^1]}  {(request.error != "" ? request.error : Reply(request))}"));
    }

    static string Reply(OneShotRequest request) =>
        string.Concat(((request as WebTextRequest)?.text ?? "a picture").ReplaceLineEndings(" ").Take(LongestReply));

    void Add(string caption, Action open) => WidgetGallery.AddCopy(boxTemplate, caption).Get<Button>()!.Clicked += open;
}
