/*
 * Tests how the encrypted profile is uploaded, fetched and restored. Most tests use a
 * ScriptedServer with a set reply and count the uploads among its requests. The last one runs a
 * real GameServer on a local port and works the screens by clicks and typing: Link uploads a
 * profile and returns its restore code, and Restore enters a code in a later run. Profile, menu
 * and log are static, so each run is closed before the next one opens.
 */
using Linxi.Bot;
using Linxi.Server;
using Linxi.Server.Web;

namespace Linxi.Game.Tests;

/// <summary>The backup of the profile, from the first phone number to the restored game.</summary>
public sealed class BackupTests
{
    /// <summary>
    /// This must be the key under which the game keeps the time of its last upload, or
    /// SetLastUpload would have no effect.
    /// </summary>
    const string UploadTimeKey = "sjeo2kf911098";

    static string Settings(string key) => $$"""{"backupKey":"{{key}}"}""";

    static HeadlessRun Start(ScriptedServer server, params (string, string)[] files)
    {
        var run = new HeadlessRun(GameSetup.Options() with { WebHandler = server }, files);
        Profile.LoadAll();
        // The outbox is added by hand, since this run loads no scene that could bring one.
        new SceneObject("outbox").Add(new Outbox());
        return run;
    }

    static int Uploads(ScriptedServer server) => server.Requests.Count(request => request.Url.Contains("i?k=prodata"));

    /// <summary>
    /// The time is stored as text in milliseconds. A negative span gives a time in the future.
    /// </summary>
    static void SetLastUpload(TimeSpan ago) =>
        Preferences.Set(UploadTimeKey, $"{NoticeDatas.GetApplicationMilliSecond(NoticeDatas.ApplicationNowTime - ago)}");

    [Fact]
    public void A_linked_profile_goes_up_every_two_days_and_until_the_server_has_it()
    {
        string reply = "500";
        var server = new ScriptedServer(_ => reply);
        using var run = Start(server);
        run.Play(6);
        // Without a phone number nothing is uploaded.
        Assert.Equal(0, Uploads(server));

        Profile.userPhoneNumber = LatePlayer.Number;
        PhoneDataController.ImmediateUpload();
        run.Play(1);
        // The server was asked once but failed, so the time of the last upload must stay empty.
        // Otherwise the next try would wait for two days.
        Assert.Equal((1, null), (Uploads(server), PhoneDataController.LastUpload));
        // Without hashing, the key has to be set up before anything is decrypted.
        CEncryptTool.SetupDes(ChinaConfigure.data.backupKey);
        Assert.Equal(LatePlayer.Document, CEncryptTool.DESDecrypt(server.Requests[^1].Body, useHashing: false));

        reply = "done";
        // A second more than ten minutes is enough for the failed upload to be tried again.
        run.Play(601);
        Assert.Equal(2, Uploads(server));
        Assert.NotNull(PhoneDataController.LastUpload);
        // The counts are totals. After 47 hours nothing is due, so it stays at 2; after 49 hours a
        // third upload follows. A time 90 hours ahead, as after a change of the clock, causes
        // none.
        foreach (var (ago, uploads) in new[] { (47, 2), (49, 3), (-90, 3) })
        {
            SetLastUpload(TimeSpan.FromHours(ago));
            run.Play(601);
            // The hours stand on both sides only so that a failure shows which case it was.
            Assert.Equal((ago, uploads), (ago, Uploads(server)));
        }
        // The time in the future must have been corrected, or no upload would be due until long
        // after it.
        Assert.True(PhoneDataController.LastUpload <= Clock.Utc);
    }

    /// <summary>
    /// The keys are empty, 17 characters long, and 16 long with two equal halves. Keys of 16 and 24
    /// characters are accepted further down.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("seventeen letters")]
    [InlineData("0123456701234567")]
    public void An_edition_with_an_unfit_key_has_no_backups_and_says_so_once(string key)
    {
        var server = new ScriptedServer(_ => "done");
        using var run = Start(server, ("wynconfig.txt", Settings(key)));
        (Profile.userPhoneNumber, Profile.isSignupPhoneShow) = (LatePlayer.Number, true);
        // This covers more than two rounds of ten minutes, so a warning in each round would be
        // noticed.
        run.Play(1300);
        Assert.Equal((0, null), (Uploads(server), MenuScreens.Find("phone")));
        Assert.Single(run.Warnings, warning => warning.Contains("backupKey"));
    }

    [Theory]
    [InlineData("nodata", "there is no such copy")]
    [InlineData("<html>It works!</html>", "cannot be read")]
    [InlineData("QUJDREVGR0g=", "cannot be read")]
    [InlineData("500", "HTTP 500")]
    public void A_reply_that_is_no_backup_is_told_and_changes_nothing(string reply, string toast)
    {
        using var run = Start(new ScriptedServer(_ => reply));
        Profile.Language = "English";
        string before = LatePlayer.Document;
        // Null means that no answer has come yet, which keeps a failed fetch apart from one that
        // is still running.
        bool? isFound = null;
        PhoneDataController.Fetch(PhoneDataController.RestoreCode, backup => isFound = backup != null);
        run.Until(() => isFound != null);
        Assert.Equal((false, before), (isFound, LatePlayer.Document));
        // The toast may be on the screen already or still be waiting for its turn.
        Assert.Contains(toast, Scene.Find("toastLabel")?.Get<Label>()!.Text ?? Boxes.Toasts.Peek().Text);
    }

    /// <summary>
    /// The ciphers are fixed, so a change of algorithm, mode or padding fails here before it makes
    /// existing backups unreadable.
    /// </summary>
    [Theory]
    [InlineData("0123456789abcdefghijklmn", false, "qyLxLySW9MuuP7wr2VIvjxpVNMt9HDzP")]
    [InlineData("0123456789abcdef", false, "d78torPgtEOck55PB3nfafJKFPbfNX+2")]
    [InlineData("any key", true, "xZbsKLp2UHi5KeTF8cXn/rWymMF1u1YG")]
    public void What_another_program_encrypts_can_be_read(string key, bool useHashing, string cipher)
    {
        const string Text = """{"userName":"晓雨"}""";
        // SetupDes tells whether the key can be used as it stands. "any key" cannot and works only
        // with hashing.
        Assert.Equal(!useHashing, CEncryptTool.SetupDes(key));
        Assert.Equal((cipher, Text), (CEncryptTool.DESEncrypt(Text, useHashing), CEncryptTool.DESDecrypt(cipher, useHashing)));
        // Four characters of Base64 are three bytes. Of 24 bytes 21 remain, which is no whole
        // number of 8-byte blocks, so the result must be null and not an exception.
        Assert.Null(CEncryptTool.DESDecrypt(cipher[..^4], useHashing));
    }

    [Fact]
    public async Task A_player_carries_his_game_to_another_computer_and_nobody_else_can()
    {
        using var server = new GameServer(new(Path.Combine(GameSetup.Options().ContentFolders[0], "server")));
        // Port 0 lets the system choose a free one, so the address is known only after the start.
        await using var web = WebServer.Over(server, "http://127.0.0.1:0");
        await web.StartAsync();
        string url = web.Urls.First();

        string code = Link(url, LatePlayer.Take, out string sent);
        Assert.Matches("^([A-Z2-7]{4} ){4}[A-Z2-7]{4}$", code);

        // Another player who knows the number can link it, too.
        string other = Link(url, () => { }, out _);
        // The same number gives each player a different code, so the number alone does not lead to
        // a backup.
        Assert.NotEqual(code, other);

        using var run = Visit(url, () => { });
        Assert.Equal("English", Profile.Language);
        string id = Profile.userID;
        // One wrong code is the bare phone number. The other has the right length but belongs to
        // nobody.
        foreach (string wrong in new[] { LatePlayer.Number, new string('A', PhoneDataController.CodeLength) })
        {
            Restore(run, wrong);
            // The menu can be touched again once the search has ended. Only then does a missing
            // comparison prove anything.
            run.Until(() => Menu.isTouchable);
            Assert.Null(Scene.Find("compareObject"));
        }
        // The code is accepted in small letters, too.
        Restore(run, code.ToLowerInvariant());
        run.Until(() => Scene.Find("compareObject") != null);
        Assert.Equal("晓雨 😀", Scene.Find("copied")!.Find("nameLabel")!.Get<Label>()!.Text);

        // Accepting builds a new menu. The old one is kept here so that the wait below can tell
        // them apart.
        var menu = Menu.INSTANCE;
        run.Play(0.5f);
        run.Click("accept");
        // The whole document is taken over, but the ID stays that of this computer.
        Assert.Equal((sent, id), (LatePlayer.Document, Profile.userID));
        run.Until(() => Menu.INSTANCE is { } fresh && fresh != menu);
        run.Play(0.5f);
        Menu.INSTANCE!.Go("settings");
        run.Play(0.5f);
        // The visitor began in English, so a Chinese title shows that the restored language
        // reached the screen.
        Assert.Equal(WordResources.GetWord("settings", "Chinese"), Menu.INSTANCE.Top!.Owner.Find("title")!.Get<Label>()!.Shown);
        CheckLog(code, sent);
    }

    /// <summary>Links the phone number as a player would.</summary>
    /// <returns>The restore code that the screen then shows.</returns>
    static string Link(string url, Action become, out string sent)
    {
        using var run = Visit(url, become);
        // The number is cleared because the player must enter it on the screen.
        Profile.userPhoneNumber = "";
        Menu.INSTANCE!.Go("settings");
        run.Play(0.5f);
        run.Click("phone");
        run.Play(0.5f);
        // Ten digits are refused. The next pass adds the eleventh, but the number is still not
        // stored on Enter, only after the upload has succeeded.
        foreach (string typed in new[] { "1380013800", "0" })
        {
            run.Send(InputEvent.Typed(typed));
            run.Tap(Key.Enter);
            Assert.Equal("", Profile.userPhoneNumber);
        }
        run.Until(() => PhoneDataController.LastUpload != null);
        run.Play(0.5f);
        Assert.Equal(LatePlayer.Number, Profile.userPhoneNumber);

        string code = Scene.Find("codeLabel")!.Get<Label>()!.Text;
        run.Click("copy");
        Assert.Equal([code], ((TestPlatform)IPlatform.Current!).Copied);
        sent = LatePlayer.Document;
        CheckLog(code, sent);
        return code;
    }

    static HeadlessRun Visit(string url, Action become)
    {
        var run = new HeadlessRun(HeadlessGame.Options());
        WebURLUtil.chosenServer = url;
        IPlatform.Current = new TestPlatform();
        Profile.LoadAll();
        Constants.isTutorial = false;
        // The profile is changed before the menu loads, so that the menu is built from it.
        become();
        run.LoadScene(MenuLoader.SceneName);
        Menu.INSTANCE!.isQuiet = true;
        run.Until(() => Profile.isSignupPhoneShow);
        return run;
    }

    /// <summary>
    /// This returns right after the click. The caller has to wait for the outcome.
    /// </summary>
    static void Restore(HeadlessRun run, string code)
    {
        Menu.INSTANCE!.Go("phone:restore");
        run.Play(0.5f);
        run.Click("restoreCodeNumber");
        run.Send(InputEvent.Typed(code));
        run.Click("find");
    }

    static void CheckLog(string code, string document)
    {
        // The first 40 characters stand for the whole document, which must be at least that long.
        // Case is ignored, as a code in small letters would work just as well.
        foreach (string secret in new[] { LatePlayer.Number, code, PhoneDataController.RestoreCode, document[..40],
            Profile.userID })
            Assert.DoesNotContain(Log.Recent, line => line.Text.Contains(secret, StringComparison.OrdinalIgnoreCase));
    }
}
