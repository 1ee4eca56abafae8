using System.Net;
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>The banner of the main page, with news that the test writes.</summary>
public sealed class NewsTests
{
    const string Two = """[{"TITLE": "One", "IMG": "a.jpg", "URL": "settings"}, {"TITLE": "Two", "IMG": "a.jpg"}]""";

    static string Title => Scene.Find("news")!.Find("titleLabel")!.Get<Label>()!.Shown;

    static HeadlessRun Start(HttpMessageHandler server, Action? prepare = null)
    {
        var run = new HeadlessRun(GameSetup.Options() with { WebHandler = server });
        Profile.LoadAll();
        Constants.isTutorial = false;
        prepare?.Invoke();
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        return run;
    }

    static ScriptedServer Server(Func<string> news) => new(url => url.Contains("_NewsCode_") ? news() : "500");

    static ScriptedServer Server(string news) => Server(() => news);

    [Theory]
    [InlineData("https://example.org/news", "news_tip", "MenuMain", "box_page")]
    [InlineData("httpd", "", "MenuMain", "")]
    [InlineData("file:///etc/passwd", "", "MenuMain", "")]
    [InlineData("", "", "MenuMain", "")]
    [InlineData("gun:M21", "news_tip", "MenuArsenalWeapon", "")]
    [InlineData("item:inject", "news_tip", "MenuArsenalItem", "")]
    [InlineData("sku:qhvd_buy_gems_2", "news_buy", "MenuMain", "box_till")]
    [InlineData("sku:qhvd_buy_package_24", "news_buy", "WeaponMasterSales", "")]
    [InlineData("sku:qhvd_buy_monthcard", "news_buy", "MenuMonthCard", "")]
    public void Each_link_leads_where_it_says_and_nowhere_else(string link, string tip, string screen, string box)
    {
        using var run = Start(Server($$"""[{"TITLE": "One", "URL": "{{link}}"}]"""));
        Assert.Equal(tip, Scene.Find("pressTip")?.Get<Label>()!.Word ?? "");
        Click(run, "titleLabel");
        Assert.Equal(screen, Menu.INSTANCE!.Top!.GetType().Name);
        Assert.Equal(box != "", Boxes.Open.Count > 0);
        if (box == "box_page") Assert.Equal(WordResources.GetWord(box), Boxes.Open[0].Title);
    }

    [Fact]
    public void They_turn_by_themselves_and_by_a_swipe()
    {
        using var run = Start(Server(Two));
        run.Play(14);
        Assert.Equal("One", Title);
        run.Play(1);
        Assert.Equal("Two", Title);
        Swipe(run, 80);
        Assert.Equal(("One", 0), (Title, Menu.INSTANCE!.currentMenuTag));
    }

    [Theory]
    [InlineData(-8, "One")]
    [InlineData(-15, "Two")]
    public void A_short_swipe_turns_the_news_and_a_trembling_click_does_not(float distance, string expected)
    {
        using var run = Start(Server(Two));
        Swipe(run, distance);
        Assert.Equal(expected, Title);
    }

    [Theory]
    [InlineData("[]")]
    [InlineData("[null]")]
    [InlineData("<html>")]
    [InlineData("500")]
    [InlineData("""[{"TITLE": "Nothing", "URL": "sku:qhvd_buy_package_99"}]""")]
    public void Without_news_there_is_no_banner(string reply)
    {
        using var run = Start(Server(reply));
        Assert.Null(Scene.Find("news"));
    }

    [Fact]
    public void News_of_a_package_last_as_long_as_its_offer()
    {
        const string Sale = """[{"TITLE": "Sale", "URL": "sku:qhvd_buy_package_0"}]""";
        using var run = Start(Server(Sale), () => SaleControl.DebugWeapon(0));
        Assert.Equal("Sale", Title);
        Profile.Grant("AK47,1");
        Menu.INSTANCE!.RefreshAll();
        Assert.Null(Scene.Find("news"));
    }

    [Fact]
    public void A_new_language_brings_them_anew_and_nothing_else_does()
    {
        int asked = 0;
        using var run = Start(Server(() => $$"""[{"TITLE": "{{Profile.Language}} {{++asked}}"}]"""));
        Profile.Language = "Chinese";
        for (int i = 0; i < 3; i++)
        {
            Menu.INSTANCE!.ResetLanguage();
            run.Play(0.5f);
        }
        Assert.Equal("Chinese 2", Title);
    }

    [Fact]
    public void A_late_picture_appears_on_its_own_entry_only()
    {
        byte[] picture = File.ReadAllBytes(Path.Combine(GameSetup.Options().ContentFolders[0], "server", "img", "saved.jpg"));
        var server = new SlowPicture("""[{"TITLE": "One", "IMG": "late.jpg"}, {"TITLE": "Two", "IMG": "soon.jpg"}]""", picture);
        using var run = Start(server);
        Assert.NotNull(Scene.Find("defaultObj"));
        Click(run, "next");
        run.Until(() => Scene.Find("defaultObj") == null);
        server.Answer.SetResult();
        run.Until(() => NewsDatas.GetTexture("late.jpg") != null);
        var shown = Scene.Find("uiTexture")!.Get<Image>()!;
        Assert.Equal("soon.jpg", shown.Texture!.Name);
        Click(run, "previous");
        Assert.Equal("late.jpg", shown.Texture!.Name);
    }

    static void Swipe(HeadlessRun run, float distance)
    {
        var place = UICamera.ToPixels(Scene.Find("news")!.Position.AsVector2());
        run.Send(InputEvent.MouseAt(place));
        run.Press(Key.MouseLeft);
        run.Send(InputEvent.MouseAt(place + new Vector2(distance * UICamera.PixelsPerUnit, 0)));
        run.Release(Key.MouseLeft);
    }

    sealed class SlowPicture(string news, byte[] picture) : HttpMessageHandler
    {
        public TaskCompletionSource Answer { get; } = new();

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
        {
            string url = request.RequestUri!.AbsoluteUri;
            if (url.EndsWith("late.jpg")) await Answer.Task;
            return url.Contains("_NewsCode_") ? new(HttpStatusCode.OK) { Content = new StringContent(news) }
                : url.Contains("/img/") ? new(HttpStatusCode.OK) { Content = new ByteArrayContent(picture) }
                : new(HttpStatusCode.NotFound);
        }
    }
}
