using Linxi.Bot;
using Linxi.Desktop;
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>The adverts of an edition that has them. Other editions show none.</summary>
public sealed class AdvertViewTests
{
    const string Page = "https://example.org/game";

    static readonly string Shipped = WebURLUtil.BuiltInServer + "/img/shown.jpg";

    static string Ads(string link) => $$"""
        [{"gameName":"One","desc":"Text","packageName":"one","marketLink":"{{link}}","iconLink":"{{Shipped}}",
          "featureHLink":"{{Shipped}}","featureSLink":"{{Shipped}}"}]
        """;

    static HeadlessRun Start(string ads, bool hasAdverts = true)
    {
        var run = new HeadlessRun(GameSetup.Options() with { WebHandler = new AdvertServer(ads) });
        IPlatform.Current = new DesktopPlatform(window: null, saveFolder: null);
        ChinaConfigure.data.haveAdverts = hasAdverts;
        Profile.LoadAll();
        Constants.isTutorial = false;
        ProfileStgData.GetStgData(0).mainMissionIndex = 7;
        run.LoadScene(GameSetup.FirstScene);
        run.LoadScene(MenuLoader.SceneName);
        run.Play(1);
        return run;
    }

    [Theory]
    [InlineData("""[null]""")]
    [InlineData("""[{"gameName":7}]""")]
    [InlineData("""[{"gameName":"Bad","iconLink":"file:///etc/passwd","featureHLink":"x","featureSLink":"x"}]""")]
    [InlineData("""[{"gameName":"Bad","iconLink":"https://built-in.invalid/img/broken.jpg"}]""")]
    [InlineData("<html>Log in</html>")]
    [InlineData("")]
    public void Broken_adverts_leave_the_menu_as_it_is(string ads)
    {
        using var run = Start(ads);
        Assert.True(Menu.isTouchable);
        Assert.Empty(Boxes.Open);
        Press(run, Key.Escape);
        Assert.Equal(WordResources.GetWord("box_exit"), Assert.Single(Boxes.Open).Title);
        Assert.IsType<MenuMain>(Menu.INSTANCE!.Top);
        Assert.Null(Scene.Find("download"));
    }

    [Fact]
    public void An_edition_without_adverts_shows_none()
    {
        using var run = Start(Ads(Page), hasAdverts: false);
        Press(run, Key.Escape);
        Assert.Single(Boxes.Open);
        Assert.Null(Scene.Find("download"));
    }

    [Fact]
    public void The_question_before_quitting_has_adverts_that_lead_to_their_page()
    {
        using var run = Start(Ads(Page));
        Press(run, Key.Escape);
        Assert.Empty(Boxes.Open);
        Click(run, "first");
        Assert.Equal(Page, Assert.Single(Boxes.Open).Text);
        Click(run, "cancelButton");
        Press(run, Key.Escape);
        Assert.IsType<MenuMain>(Menu.INSTANCE!.Top);
        Press(run, Key.Escape);
        Press(run, Key.Enter);
        Assert.True(Engine.QuitAsked);
    }

    [Theory]
    [InlineData("")]
    [InlineData("file:///etc/passwd")]
    [InlineData("javascript:alert(1)")]
    public void What_is_no_web_page_has_no_button(string link)
    {
        using var run = Start(Ads(link));
        Press(run, Key.Escape);
        Assert.NotNull(Scene.Find("nameLabel"));
        Assert.Null(Scene.Find("download"));
        run.Click("first");
        run.Play(0.5f);
        Assert.Empty(Boxes.Open);
    }

    [Fact]
    public void The_featured_advert_waits_for_its_turn_and_is_counted()
    {
        using var run = Start(Ads(Page));
        Menu.INSTANCE!.Go("settings");
        ActivityMessage.SendClickRequest("SHOW_INTERSTITIAL");
        run.Play(1);
        Assert.IsType<MenuSetttings>(Menu.INSTANCE.Top);
        Press(run, Key.Escape);
        run.Play(0.5f);
        Assert.IsType<GameAdShow>(Menu.INSTANCE.Top);
        Assert.Equal(1, FeatureAdShowCountCache.GetShowCount("one"));
        Click(run, "download");
        Assert.Equal(Page, Assert.Single(Boxes.Open).Text);
        Assert.True(FeatureAdShowCountCache.GetShowCount("one") > 5);
    }

    [Fact]
    public void A_strip_lies_below_a_dialog_and_goes_with_it()
    {
        using var run = Start(Ads(Page));
        MessageBox.Show(MessageBox.TAG_ENERGY_IS_FULL);
        run.Play(1);
        Assert.NotNull(Scene.Find("download"));
        Click(run, "okButton");
        run.Play(0.5f);
        PageBox.Show(Page);
        run.Play(1);
        Assert.Null(Scene.Find("download"));
    }

    [Fact]
    public void Every_dialog_leaves_room_for_the_strip()
    {
        using var run = Start(Ads(Page));
        List<int> without = [];
        foreach (int tag in MessageBox.Tags)
        {
            ScreenGallery.Show($"dialog{tag}");
            run.Play(1);
            float foot = -BoxView.INSTANCE!.back.Size.Y / 2;
            if (Scene.Find("item")?.Get<Button>() is not { } strip) without.Add(tag);
            else Assert.True(foot > strip.Owner.Position.Y + strip.Size.Y / 2, $"dialog {tag} ends at {foot}");
            ScreenGallery.Close();
            run.Play(0.5f);
        }
        Assert.Equal([MessageBox.TAG_LEVEL_UP], without);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    public void A_monkey_breaks_nothing_among_the_adverts(int seed) =>
        Assert.Null(MonkeyRun.Play(seed, 300, new MonkeyReport(), plant: () =>
        {
            IPlatform.Current ??= new DesktopPlatform(window: null, saveFolder: null);
            ChinaConfigure.data.haveAdverts = true;
            ProfileStgData.GetStgData(0).mainMissionIndex = 7;
            Profile.UpdateStg(0);
        }));
}
