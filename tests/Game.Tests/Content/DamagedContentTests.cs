using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>First starts with one damaged file, which was cut in the middle as by a full disk or a broken download.</summary>
public sealed class DamagedContentTests
{
    static readonly string Content = GameSetup.Options().ContentFolders[0];

    static HeadlessRun Start(TempFolder damaged) =>
        new(HeadlessGame.Options() with { ContentFolders = [Content, damaged.Path] }) { ExpectsErrors = true };

    static string Refusal(TempFolder damaged)
    {
        try
        {
            using var run = Start(damaged);
            GameSetup.CheckFiles();
            EnterMenu();
            run.Until(() => Engine.QuitAsked);
            return Engine.Failure?.Message ?? "";
        }
        catch (StartFailure failure)
        {
            return failure.Message;
        }
    }

    /// <summary>Starts the game as a player who has seen the tutorial.</summary>
    static void EnterMenu()
    {
        Profile.LoadAll();
        Profile.isUserLicensed = true;
        Profile.UpdateBase();
        ProfileStgData.firstEnterList.Add(0);
        Profile.UpdateFirstEnter();
        new ScenePreview().Open();
    }

    static TempFolder Cut(string file, int? length = null)
    {
        byte[] bytes = File.ReadAllBytes(Path.Combine(Content, file));
        var folder = new TempFolder();
        folder.Write(file, "");
        File.WriteAllBytes(folder[file], bytes[..(length ?? bytes.Length / 2)]);
        return folder;
    }

    [Theory]
    [InlineData("Texture/Effects/spark.png", 20)]
    [InlineData("Sound/Gun/hit_rock.ogg", 200)]
    [InlineData("Particles/Muzzle/Revolver.particles", null)]
    [InlineData("Models/Props/OilBarrel.glb", null)]
    [InlineData("Patterns/Boards.pieces", null)]
    [InlineData("server/adverts.json", 0)]
    public void What_a_mission_can_do_without_costs_one_line_with_its_name(string file, int? length)
    {
        using var damaged = Cut(file, length);
        using var run = Start(damaged);
        Trial.AgreeAndEnter(run);
        run.Until(() => Trial.HasBegun);
        Assert.Contains(file, Assert.Single(run.TakeErrors()));
    }

    [Theory]
    [InlineData("bundles/_SceneCity01Night/City01_collision.glb")]
    [InlineData("Clips/Zombie.glb")]
    [InlineData("Prefabs/Weapon/Bullet/BulletNormal.xml")]
    public void What_it_cannot_do_without_leads_to_the_menu_with_a_message(string file)
    {
        using var damaged = Cut(file);
        using var run = Start(damaged);
        Trial.AgreeAndEnter(run);
        run.Until(() => Trial.IsInMenu && Boxes.TakeKeys);
        Assert.Contains(file, Assert.Single(run.TakeErrors()));
    }

    [Theory]
    [InlineData("Layers.xml")]
    [InlineData("Interface.style")]
    [InlineData("Atlas/Interface.atlas")]
    [InlineData("Scenes/_splash.xml")]
    [InlineData("Scenes/_menu.xml")]
    [InlineData("Prefabs/Menu/MenuMain.xml")]
    [InlineData("Prefabs/Menu/Heading.xml", "MenuMain.xml")]
    [InlineData("Prefabs/Menu/IconButton.xml", "MenuMain.xml")]
    [InlineData("Prefabs/Menu/Rewards/EventButton.xml", "MenuMain.xml")]
    public void What_the_game_cannot_start_without_is_refused_in_one_sentence_of_each_language(string file, string? named = null)
    {
        using var damaged = Cut(file);
        string[] sentences = Refusal(damaged).Split('\n');
        Assert.Equal(2, sentences.Length);
        Assert.Contains(named ?? Path.GetFileName(file), sentences[0]);
    }

    [Fact]
    public void A_damaged_way_back_from_a_mission_ends_the_game_with_that_sentence()
    {
        using var damaged = Cut("Scenes/_gameUnloader.xml");
        using var run = Start(damaged);
        Trial.AgreeAndEnter(run);
        run.Until(() => Trial.HasBegun);
        HeroController.INSTANCE!.PlayHeroDieNoSlomo();
        run.Until(() =>
        {
            run.Tap(Key.Enter);
            return Engine.QuitAsked;
        });
        Assert.Contains("_gameUnloader.xml", Engine.Failure!.Message);
    }

    [Fact]
    public void A_damaged_page_is_refused_in_a_sentence_each_time_and_the_open_one_stays()
    {
        using var damaged = Cut("Prefabs/Menu/MenuFirstpage.xml");
        using var run = Start(damaged);
        MissionReturn.isFromGame = true;
        EnterMenu();
        run.Until(() => Trial.IsInMenu && Menu.isTouchable);
        Menu.INSTANCE!.isQuiet = true;
        for (int attempt = 0; attempt < 2; attempt++)
        {
            Boxes.Toasts.Clear();
            Menu.INSTANCE.BackClick();
            Assert.Equal(WordResources.GetWord("files_damaged"), Assert.Single(Boxes.Toasts).Text);
            Assert.IsType<MenuMission>(Menu.INSTANCE.Top);
        }
    }

    [RenderTheory]
    [InlineData(0)]
    [InlineData(9)]
    [InlineData(400)]
    [InlineData(20_000)]
    public void An_image_that_breaks_off_anywhere_is_named_once_and_replaced_when_it_is_drawn(int length)
    {
        using var damaged = Cut("Texture/UI/Backdrop.jpg", length);
        using var run = Start(damaged);
        using var window = new GameWindow(new WindowOptions("", 128, 128) { Hidden = true });
        var image = Assets.Get<Texture>("UI/Backdrop")!;
        Graphics.Upload(image);
        Assert.True(SpinWait.SpinUntil(IsUploaded, TimeSpan.FromSeconds(30)));
        Assert.NotEqual(0, image.Pixels.Length);
        Assert.Contains("Backdrop.jpg", Assert.Single(run.TakeErrors()));

        bool IsUploaded()
        {
            window.Draw();
            return !Graphics.IsWarmingUp;
        }
    }
}
