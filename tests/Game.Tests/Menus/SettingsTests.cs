namespace Linxi.Game.Tests;

/// <summary>The buttons of the settings, apart from the switches.</summary>
public sealed class SettingsTests
{
    static HeadlessRun Start(ScriptedServer? server = null, params (string, string)[] files)
    {
        var run = new HeadlessRun(GameSetup.Options() with { WebHandler = server ?? new(_ => "0") }, files);
        Profile.LoadAll();
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        Menu.INSTANCE!.Go("settings");
        run.Play(0.5f);
        return run;
    }

    [Theory]
    [InlineData("  Ada Lovelace\n", "Ada Lovelace")]
    [InlineData("[ff0000]红", "[ff0000]红")]
    [InlineData("𠮷𠮷𠮷𠮷𠮷𠮷𠮷𠮷𠮷", "𠮷𠮷𠮷𠮷𠮷𠮷𠮷𠮷𠮷")]
    [InlineData("   ", "")]
    [InlineData("seventeen letters", "")]
    [InlineData("xxHitlerxx", "")]
    public void A_good_name_is_kept_and_sent_and_any_other_leaves_all_as_it_was(string typed, string expected)
    {
        var server = new ScriptedServer(_ => "done");
        using var run = Start(server);
        string before = Profile.userName;
        Assert.Equal(expected != "", PlayerName.Change(typed));
        run.Play(0.5f);
        Assert.Equal((expected == "" ? before : expected, expected != ""), (Profile.userName, Profile.isUserNameChanged));
        var sent = server.Requests.Where(request => request.Url.Contains("addPlayer")).Select(request => request.Body);
        Assert.Equal(expected == "" ? [] : [expected], sent);
        Assert.Equal(Profile.userName, Menu.INSTANCE!.Top!.Owner.Find("nameLabel")!.Get<Label>()!.Shown);
    }

    [Fact]
    public void The_way_to_the_backup_appears_as_soon_as_the_server_offers_one()
    {
        using var run = Start();
        Assert.Null(Scene.Find("phone"));
        Profile.isSignupPhoneShow = true;
        run.Step();
        Assert.NotNull(Scene.Find("phone"));
    }

    [Fact]
    public void Clearing_downloads_takes_nothing_that_ships()
    {
        using var run = Start();
        string picture = Path.Combine(WebURLUtil.CACHE_ROOT, "a.jpg");
        Directory.CreateDirectory(WebURLUtil.CACHE_ROOT);
        File.WriteAllText(picture, "");
        run.Click("clear");
        run.Play(0.5f);
        run.Click("okButton");
        run.Play(0.5f);
        Assert.Equal((false, true), (File.Exists(picture), LocomotionResources.isLoad));
        MissionRun.Choice("Town_00_03").Start(["M629"]);
        run.Until(() => HeroController.INSTANCE != null);
    }

    [Fact]
    public void The_support_gets_the_game_but_not_the_phone_number()
    {
        using var run = Start();
        var platform = new TestPlatform();
        IPlatform.Current = platform;
        ChinaConfigure.data.supportAddress = "help@example.org";
        (Profile.userPhoneNumber, Profile.verifyPI) = (LatePlayer.Number, "pi-of-the-player");
        foreach (string button in new[] { "assist", "okButton", "okButton" })
        {
            run.Click(button);
            run.Play(0.5f);
        }
        string document = Assert.Single(platform.Copied);
        Assert.Contains("\"Cash\":800", document);
        Assert.All([LatePlayer.Number, Profile.verifyPI, Profile.userID], secret => Assert.DoesNotContain(secret, document));
    }

    [Fact]
    public void Without_a_support_a_report_tells_what_to_pass_on_and_opens_its_folder()
    {
        using var save = new TempFolder();
        using var run = new HeadlessRun(GameSetup.Options() with { SaveFolder = save.Path });
        var platform = new TestPlatform();
        IPlatform.Current = platform;
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        Menu.INSTANCE!.Go("notices:complaint");
        run.Play(0.5f);
        run.Click("report");
        run.Play(0.5f);
        Assert.All([save.Path, ChinaConfigure.VersionName, "game.log"], part => Assert.Contains(part, Boxes.Open[0].Text));
        run.Click("okButton");
        Assert.Equal(save.Path, new Uri(Assert.Single(platform.Opened)).LocalPath);
    }

    [Fact]
    public void The_sensitivity_follows_the_thumb_stops_at_the_end_and_is_saved_on_release()
    {
        using var run = Start();
        var thumb = UICamera.ToPixels(Scene.Find("sensitiveSlider")!.Position.AsVector2());
        run.Send(InputEvent.MouseAt(thumb));
        run.Press(Key.MouseLeft);
        run.Send(InputEvent.MouseAt(thumb + new Vector2(900, 0)));
        Assert.Equal((2, "150%"), (Profile.sensitive, Scene.Find("sensitiveLabel")!.Get<Label>()!.Text));
        Profile.LoadSettings();
        Assert.Equal(1, Profile.sensitive);
        Profile.sensitive = 2;
        run.Release(Key.MouseLeft);
        Profile.LoadSettings();
        Assert.Equal(2, Profile.sensitive);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.05f)]
    [InlineData(0.2f)]
    public void After_a_double_click_the_name_can_be_typed_on(float pause)
    {
        using var run = Start();
        string name = Profile.userName;
        run.Click("editName");
        run.Play(pause);
        run.Tap(Key.MouseLeft);
        run.Play(0.5f);
        run.Tap(Key.Backspace);
        run.Send(InputEvent.Typed("Ada"));
        Assert.Equal(name[..^1] + "Ada", Boxes.Open[0].Input);
    }

    [Fact]
    public void A_new_language_reaches_closed_screens_and_texts_made_by_code()
    {
        using var run = Start();
        var page = Menu.INSTANCE!;
        page.Go("loadout");
        run.Play(0.5f);
        string power = Scene.Find("powerLabel")!.Get<Label>()!.Text;
        page.Go("language");
        run.Play(0.5f);
        run.Click("language001");
        run.Play(0.5f);
        Assert.NotEqual(power, Scene.Find("powerLabel")!.Get<Label>()!.Text);
        page.Go("settings");
        run.Play(0.5f);
        Assert.Equal(WordResources.GetWord("settings", "Chinese"), page.Top!.Owner.Find("title")!.Get<Label>()!.Shown);
        Assert.All(WordResources.Languages, language => Assert.Contains($"flag_{language}", Atlas.Interface!.Names));
    }
}
