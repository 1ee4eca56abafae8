/*
 * Runs LayoutCheck over the screens of ScreenGallery, and then proves that the check finds faults
 * which are planted on purpose. Start prepares the profile and the language before the menu is
 * loaded, and ProblemsOf shows one screen, collects its faults and closes it again, so one run can
 * serve the whole gallery.
 */
namespace Linxi.Game.Tests;

/// <summary>Every screen and dialog of the gallery, in both languages and in windows of different shapes.</summary>
public sealed class LayoutTests
{
    static GameRun Start(bool isRich, string language, params (string, string)[] files)
    {
        var run = new GameRun(files);
        Profile.LoadAll();
        if (isRich) ScreenGallery.Enrich();
        Profile.Language = language;
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        return run;
    }

    static IEnumerable<string> ProblemsOf(GameRun run, string name)
    {
        ScreenGallery.Show(name);
        run.Play(1);
        // The faults are copied into a list before the screen closes, because LayoutCheck looks at
        // the screen while it is enumerated.
        List<string> problems = [.. LayoutCheck.Problems().Select(problem => $"{name}: {problem}")];
        ScreenGallery.Close();
        run.Play(0.5f);
        return problems;
    }

    [Theory]
    [InlineData(960, 720, "English", false)]
    [InlineData(960, 720, "Chinese", true)]
    [InlineData(960, 720, "English", true)]
    [InlineData(1680, 720, "English", true)]
    public void Nothing_is_cut_off_covered_or_too_small(int width, int height, string language, bool isRich)
    {
        // The window's size is static, so it is set back to 1280 by 720 in the finally block, also
        // when the check fails. Otherwise later tests would run in this shape.
        Screen.Resize(width, height);
        try
        {
            using var run = Start(isRich, language);
            // The faults of all screens are joined before the comparison, so a failure lists them
            // together instead of stopping at the first.
            Assert.Equal("", string.Join('\n', ScreenGallery.Names.SelectMany(name => ProblemsOf(run, name))));
        }
        finally
        {
            Screen.Resize(1280, 720);
        }
    }

    /// <summary>
    /// Each row names a screen, a piece of its layout, the faulty piece that replaces it and a part
    /// of the expected complaint. Moving a widget from -286 to -2860, for example, puts it outside
    /// the window.
    /// </summary>
    [Theory]
    [InlineData("MenuSetttings", "position=\"-286 200\"", "position=\"-2860 200\"", "outside the window")]
    [InlineData("MenuSetttings", "word=\"settings_music\"", "text=\"A label that reaches over its box\"", "overlaps")]
    [InlineData("MenuSetttings", "word=\"settings_music\"", "word=\"nothing\"", "has no text")]
    [InlineData("MenuSetttings", "word=\"settings_music\"", "text=\"音乐\"", "is Chinese")]
    [InlineData("MenuSetttings", "word=\"settings_music\"", "word=\"settings_music\" size=\"9\"", "too small")]
    [InlineData("MenuSetttings", "click=\"ClickPrivacy\"/>",
        "click=\"ClickPrivacy\"/> <Sprite name=\"cover\" position=\"206 -48\" size=\"180 50\" touchable=\"true\"/>", "arrow keys")]
    [InlineData("MenuSettingsLanguage", "pivot=\"Left\" size=\"22\"", "pivot=\"Left\" size=\"120\"", "plate")]
    public void Each_planted_fault_is_found(string screen, string correct, string wrong, string complaint)
    {
        string layout = File.ReadAllText(Path.Combine(GameSetup.Options().ContentFolders[0], $"Prefabs/Menu/{screen}.xml"));
        // Replace changes nothing if the piece is missing, so this tells a layout that was edited
        // since from a fault that was not found.
        Assert.Contains(correct, layout);
        using var run = Start(isRich: false, "English", ($"Prefabs/Menu/{screen}.xml", layout.Replace(correct, wrong)));
        Assert.Contains(ProblemsOf(run, screen == "MenuSetttings" ? "settings" : "language"), problem => problem.Contains(complaint));
    }
}
