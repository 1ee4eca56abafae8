using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>Every screen and dialog of the gallery, in both languages and in windows of different shapes.</summary>
public sealed class LayoutTests
{
    static readonly DateTime Christmas = new(2026, 12, 24, 12, 0, 0, DateTimeKind.Utc);

    static HeadlessRun Start(string player, string language, int width = 1280, params (string, string)[] files) =>
        Enter(new GameRun(files), player, language, width);

    static HeadlessRun Enter(HeadlessRun run, string player, string language, int width = 1280)
    {
        Screen.Resize(width, 720);
        IPlatform.Current = new Desktop.DesktopPlatform(window: null, saveFolder: null);
        SampleProfile.Take(player);
        Profile.Language = language;
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        return run;
    }

    static IEnumerable<string> ProblemsOf(HeadlessRun run, string name)
    {
        int warnings = run.Warnings.Count;
        ScreenGallery.Show(name);
        run.Play(1);

        var silent = run.Warnings.Skip(warnings).Where(warning => warning.StartsWith("no clip"));
        List<string> problems = [.. LayoutCheck.Problems().Concat(silent).Select(problem => $"{name}: {problem}")];
        do
        {
            ScreenGallery.Close();
            run.Play(0.5f);
        }
        while (Boxes.Open.Count > 0);
        return problems;
    }

    [Theory]
    [InlineData(960, "English", SampleProfile.New)]
    [InlineData(960, "Chinese", SampleProfile.Rich)]
    [InlineData(960, "English", SampleProfile.Rich)]
    [InlineData(1680, "English", SampleProfile.Midway)]
    public void Nothing_is_cut_off_covered_or_too_small(int width, string language, string player)
    {
        using var run = Start(player, language, width);
        string[] problems = [.. ScreenGallery.Names.SelectMany(name => ProblemsOf(run, name))];
        Assert.True(problems.Length == 0, string.Join('\n', problems));
    }

    [Theory]
    [InlineData("English")]
    [InlineData("Chinese")]
    public void An_edition_with_every_button_has_room_for_them(string language)
    {
        (string, string) edition = ("wynconfig.txt", """
            {
              "haveMoreGame": true, "storePage": "https://example.org", "supportAddress": "help@example.org",
              "haveShare": true, "haveVideoAd": true, "hasOppoVivoAdReward": true
            }
            """);
        var options = HeadlessGame.Options() with { StartDate = Christmas, WebHandler = new TakenReward() };
        using var run = Enter(new HeadlessRun(options, edition), SampleProfile.Rich, language);
        string[] problems = [.. new[] { "event-waits", "video-wait" }.SelectMany(name => ProblemsOf(run, name))];
        Assert.True(problems.Length == 0, string.Join('\n', problems));
    }

    [Theory]
    [InlineData("<Label name='planted' position='3000 0' text='Far away'/>", "outside the window")]
    [InlineData("<Label name='planted' position='8 -30' pivot='Left' text='Over the name'/>", "overlaps")]
    [InlineData("<Label name='planted' word='nothing'/>", "has no text")]
    [InlineData("<Button name='planted' class='button'> <Label name='label' text=''/> </Button>", "has no text")]
    [InlineData("<Label name='planted' text='Level {1}'/>", "has an empty place")]
    [InlineData("<Label name='planted' text='A&#xE123;B'/>", "has no glyph")]
    [InlineData("<Label name='planted' text='[@nothing] 24'/>", "there is no sprite")]
    [InlineData("<Label name='planted' text='音乐'/>", "is Chinese")]
    [InlineData("<Label name='planted' text='Small' size='9'/>", "too small")]
    [InlineData("<Button name='planted' size='60 40'> <Label name='wide' text='Wider than its button'/> </Button>", "plate")]
    [InlineData("<Button name='planted' size='60 40'/> <Sprite name='cover' size='90 90' touchable='true'/>", "arrow keys")]
    public void Each_planted_fault_is_found(string fault, string complaint)
    {
        const string Layout = "Prefabs/Menu/Dialogs/Goods.xml";
        string layout = File.ReadAllText(Path.Combine(GameSetup.Options().ContentFolders[0], Layout));
        using var run = Start(SampleProfile.New, "English", files: (Layout, layout.Replace("</Object>", $"{fault}</Object>")));
        Assert.Contains(ProblemsOf(run, "dialog1"), problem => problem.Contains(complaint));
    }

    [Fact]
    public void A_picture_that_code_has_misspelt_is_found()
    {
        using var run = Start(SampleProfile.New, "English");
        ScreenGallery.Show("dialog4");
        run.Play(0.5f);
        Scene.Find("itemSprite")!.Get<Sprite>()!.Image = "gamemenu_nothing";
        Assert.Contains(LayoutCheck.Problems(), problem => problem.Contains("there is no sprite"));
    }
}
