using Linxi.Desktop;
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

public sealed class ShareTests : IDisposable
{
    static readonly string ThisVersion = $"1 {Constants.VERSION_CODE}";

    readonly TempFolder save = new();

    public void Dispose() => save.Dispose();

    /// <summary>The loadout page, with a platform that completes every share.</summary>
    HeadlessRun Start(DateTime serverTime, string? versions, bool hasPicture = true)
    {
        var server = new ScriptedServer(url =>
            url.Contains("k=time") ? $"{new DateTimeOffset(serverTime, TimeSpan.Zero).ToUnixTimeMilliseconds()}"
            : url.Contains("_ShareCode_") ? versions
            : "0");
        var run = server.StartGame(save.Path);
        Profile.LoadAll();
        IPlatform.Current = new TestPlatform
        {
            Answer = message =>
            {
                if (message.GetData.StartsWith("CLICK,SHARE,")) message.SuccessFunction("");
            },
        };
        if (hasPicture) CaptureImage.GetTexture = () => new Texture(64, 36);
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        Menu.INSTANCE!.Go("loadout");
        run.Play(1);
        return run;
    }

    /// <returns>The gems and coins that a click on the button earns.</returns>
    static (int Gems, int Coins) Share(HeadlessRun run)
    {
        var (gems, coins) = (Profile.Gold, Profile.Cash);
        bool isPromised = Scene.Find("shareRewardLabel") != null;
        Click(run, "shareBtnObj");
        (int Gems, int Coins) earned = (Profile.Gold - gems, Profile.Cash - coins);
        Assert.Equal(isPromised, earned != (0, 0));
        if (isPromised) Click(run, "okButton");
        return earned;
    }

    [Fact]
    public void The_first_share_earns_gems_and_later_the_first_of_each_day_coins_as_promised()
    {
        (DateTime Time, (int, int) Earned)[] runs =
        [
            (new(2026, 5, 1, 12, 0, 0), (10, 0)),
            (new(2026, 5, 1, 15, 59, 0), (0, 0)),
            (new(2026, 5, 1, 16, 1, 0), (0, 1000)), // Midnight at UTC+8 has passed.
            (new(2026, 4, 20, 12, 0, 0), (0, 0)),
            (new(2027, 5, 2, 12, 0, 0), (0, 1000)),

            // That clock was ahead: it costs one day, not a year.
            (new(2026, 5, 3, 12, 0, 0), (0, 0)),
            (new(2026, 5, 4, 12, 0, 0), (0, 1000)),
        ];
        foreach (var (time, earned) in runs)
        {
            using var run = Start(time, ThisVersion);
            Assert.Equal(earned, Share(run));
            Assert.Equal((0, 0), Share(run));
        }
    }

    [Fact]
    public void A_game_that_is_killed_leaves_a_share_with_its_reward_or_neither()
    {
        var left = new Dictionary<string, byte[]>();
        using (var run = Start(new(2026, 5, 1), ThisVersion))
        {
            run.Click("shareBtnObj");
            for (bool isOver = false; !isOver;)
            {
                isOver = Profile.Gold > 0;
                run.Step();

                // The backup is what was written before.
                foreach (string file in new[] { save[SaveFile.Name], save[SaveFile.Name + ".bak"] }.Where(File.Exists))
                    left[Convert.ToHexString(File.ReadAllBytes(file))] = File.ReadAllBytes(file);
            }
        }
        var states = new HashSet<(int, int, bool)>();
        foreach (byte[] bytes in left.Values)
        {
            File.WriteAllBytes(save[SaveFile.Name], bytes);
            using var run = new ScriptedServer(_ => "500").StartGame(save.Path);
            Profile.LoadAll();
            states.Add((Profile.Gold, Profile.shareCount, Profile.lastShareTime != ""));
        }
        Assert.Equal([(0, 0, false), (10, 1, true)], states.Order());
    }

    [Theory]
    [InlineData("1,2")]
    [InlineData("500")]
    [InlineData(null)]
    public void Without_the_servers_word_a_share_earns_nothing_and_nobody_waits(string? versions)
    {
        using var run = Start(new(2026, 5, 1), versions);
        Assert.True(Menu.isTouchable);
        Assert.Equal((0, 0), Share(run));
        Assert.Single(((TestPlatform)IPlatform.Current!).Of("CLICK,SHARE"));
    }

    [Fact]
    public void Without_a_picture_there_is_no_share()
    {
        using var run = Start(new(2026, 5, 1), ThisVersion, hasPicture: false);
        Click(run, "shareBtnObj");
        Assert.Equal((0, true), (Profile.Gold, Menu.isTouchable));
        Assert.Empty(((TestPlatform)IPlatform.Current!).Of("CLICK,SHARE"));
        Assert.Equal(WordResources.GetWord("share_failed"), Scene.Find("toastLabel")!.Get<Label>()!.Text);
    }

    [RenderFact]
    public void The_desktop_keeps_a_picture_of_the_weapon_and_its_power_without_buttons()
    {
        using var run = new GameRun();
        using var window = new GameWindow(new WindowOptions("", 1280, 720) { Hidden = true });
        IPlatform.Current = new DesktopPlatform(null, save["a, b"]);
        ScreenGallery.Open($"loadout@{SampleProfile.Midway}");
        ProfileGunData.GetGunData(Profile.Gun1Name).textureLevel = ProfileGunData.BestSkin;
        run.Until(() => Menu.INSTANCE?.Top is MenuFirstpage && Menu.isTouchable);
        while (Graphics.IsWarmingUp) window.Draw();

        int gems = Profile.Gold;
        run.Click("shareBtnObj");
        while (!Menu.isTouchable)
        {
            window.Draw();
            run.Step();
        }
        run.Step(2);
        string file = Assert.Single(Directory.GetFiles(save["a, b"], "*.jpg", SearchOption.AllDirectories));
        Assert.Contains(file, Boxes.Open[0].Text);

        var picture = DownloadedImage.ToTexture("shared.jpg", File.ReadAllBytes(file));
        Assert.Equal((1024, 576), (picture.Width, picture.Height));
        Assert.InRange(AmberPixels(picture, left: 0, top: 460), 100, 3000);
        Assert.InRange(AmberPixels(picture, left: 700, top: 460), 0, 50);
        Assert.Equal(10, Profile.Gold - gems);
    }

    /// <summary>
    /// Counts the amber pixels in a part of a picture. The power is written in amber, and so is the large button's plate.
    /// </summary>
    static int AmberPixels(Texture picture, int left, int top)
    {
        int count = 0;
        for (int y = top; y < top + 110; y++)
            for (int x = left; x < left + 300; x++)
            {
                var pixel = picture.Pixels[((y * picture.Width + x) * 4)..];
                if (pixel[0] > 220 && pixel[1] is > 150 and < 210 && pixel[2] < 100) count++;
            }
        return count;
    }

    [Theory]
    [InlineData(1600, 800, 1024, 512)]
    [InlineData(72, 128, 72, 128)]
    public void A_large_picture_is_shrunk_and_none_is_turned(int width, int height, int shrunkWidth, int shrunkHeight)
    {
        using var run = new GameRun();
        var picture = new Texture(width, height);
        byte[] red = [.. Enumerable.Repeat<byte[]>([255, 0, 0, 255], width / 2 * (height / 2)).SelectMany(pixel => pixel)];
        picture.Write(0, 0, width / 2, height / 2, red);
        var shrunk = DownloadedImage.ToTexture("shrunk.jpg", DownloadedImage.Verify(JpegFile.Encode(picture, maxWidth: 1024)));
        Assert.Equal((shrunkWidth, shrunkHeight), (shrunk.Width, shrunk.Height));
        Vector2[] corners = [new(0.2f, 0.2f), new(0.8f, 0.2f), new(0.2f, 0.8f), new(0.8f, 0.8f)];
        Assert.Equal([true, false, false, false], corners.Select(corner => shrunk.Sample(corner).X > 0.9f));
    }
}
