/*
 * Drives the menu prototype by its buttons and compares what is on the screen with the page that
 * should be there. A page is known by the names of its active tweened objects, which Shown joins
 * into one string. One test walks a fixed way through the pages, the other clicks by chance and
 * takes the expected page from DemoTopbar.state.
 */
namespace Linxi.Game.Tests;

/// <summary>The prototype of the menu.</summary>
public sealed class PrototypeTests
{
    /// <summary>
    /// Names stand in ordinal order with one space between them, as Shown builds them; any other
    /// order fails the comparison.
    /// </summary>
    const string Main = "picture start title", First = "toArsenal toMission toUpgrade", List = "pistol rifle shotgun sniper",
        Detail = "equip facts portrait", Upgrade = "part1 part2 part3 part4 part5 part6 weapon",
        Mission = "boss daily go map story";

    static readonly Dictionary<int, string> pages = new()
    {
        [DemoTopbar.MAIN] = Main,
        [DemoTopbar.FIRSTPAGE] = First,
        [DemoTopbar.ARSENAL] = List,
        [DemoTopbar.ARSENAL_WEAPON] = Detail,
        [DemoTopbar.ARSENAL_UPGRADE] = Upgrade,
        [DemoTopbar.ARSENAL_MISSION] = Mission,
    };

    static string Shown => string.Join(' ', Scene.All<TweenPosition>()
        .Where(tween => tween.Owner.ActiveInScene).Select(tween => tween.Owner.Name).Order(StringComparer.Ordinal));

    static GameRun Open()
    {
        var run = new GameRun();
        run.LoadScene("_prototype");
        run.Play(1);
        return run;
    }

    [Fact]
    public void Every_way_leads_forward_and_back_to_whole_pages()
    {
        using var run = Open();
        Screen.Resize(960, 720);
        run.Play(1);
        (string Button, string Page)[] clicks =
        [
            ("start", First), ("toArsenal", List), ("shotgun", Detail), ("backBtn", List), ("backBtn", First),
            ("toUpgrade", Upgrade), ("backBtn", First), ("toMission", Mission), ("backBtn", First), ("backBtn", Main),
        ];
        Assert.Equal(Main, Shown);
        foreach (var (button, page) in clicks)
        {
            run.Click(button);
            run.Play(1);
            Assert.Equal(page, Shown);
            Assert.Empty(LayoutCheck.Problems());
        }
        // There is no page before the main one, so going back from it must change nothing.
        DemoMenu.INSTANCE!.topbar.BackClick();
        run.Play(1);
        Assert.Equal(Main, Shown);
    }

    [Fact]
    public void A_monkey_cannot_mix_its_pages_up()
    {
        using var run = Open();
        // The fixed seed makes a failing walk repeatable.
        var chance = new Random(1);
        for (int i = 1; i <= 400; i++)
        {
            Button[] buttons = [.. Scene.All<Button>().Where(button => button.IsRunning)];
            run.Click(buttons[chance.Next(buttons.Length)].Owner);
            run.Step(chance.Next(1, 30));
            // Most clicks fall into a running transition, 1 to 29 steps after the last; only after
            // every tenth do the tweens get a second to settle before the page is compared.
            if (i % 10 != 0) continue;
            run.Play(1);
            Assert.Equal(pages[DemoTopbar.state], Shown);
        }
    }
}
