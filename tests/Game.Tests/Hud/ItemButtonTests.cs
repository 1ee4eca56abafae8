using static Linxi.Game.Tests.OnScreen;

namespace Linxi.Game.Tests;

public sealed class ItemButtonTests
{
    static MissionRun With(string first, string second = "", int each = 2) => new(beforeLoading: () =>
    {
        Profile.Item1Name = first;
        Profile.Item2Name = second;
        foreach (var item in ProfileItemConfigs.itemDataList)
            item.countSafe = each;
    });

    static int Held(string name) => ProfileItemConfigs.GetItemData(name)!.countSafe;

    [Theory]
    [InlineData("inject", 20)]
    [InlineData("bullet", 16)]
    [InlineData("grenade", 3)]
    [InlineData("ammobox", 22)]
    [InlineData("bloodbox", 5)]
    public void An_item_is_spent_saved_and_cools_both_buttons_through_a_pause(string name, float coolDown)
    {
        using var run = With(name, "grenade");
        run.Hero.hp = 80;
        run.Tap(Key.Digit1);
        run.Tap(Key.Digit2);
        run.Tap(Key.Digit1);
        Profile.LoadItem(name);
        Assert.Equal((1, "1", 1), (Held(name), Hud.gameController.item1View.numLabel.Text, Profile.itemUseCount));
        Assert.Single(Bubbles, WordResources.GetWord("hud_item_not_now"));
        Assert.Equal(name == "bloodbox" ? 100 : 80, run.Hero.hp);
        Assert.Equal(name == "ammobox", Hud.Owner.GetBelow<GameMenuTopbarGun>()!.bulletCountLabel.Text == "999/999");

        run.Tap(Key.Escape);
        Assert.Equal(coolDown, run.Until(() => !Hud.gameController.item2View.isCooling), 0.1f);
        run.Tap(Key.Digit1);
        Assert.Equal(1, Held(name));
    }

    [Fact]
    public void Two_buttons_of_the_same_item_count_down_together()
    {
        using var run = With("grenade", "grenade");
        run.Tap(Key.Digit1);
        Assert.Equal(("1", "1"), (Hud.gameController.item1View.numLabel.Text, Hud.gameController.item2View.numLabel.Text));
    }

    [Theory]
    [InlineData("bloodbox")]
    [InlineData("inject")]
    [InlineData("socks")]
    public void What_would_have_no_effect_is_not_spent(string name)
    {
        using var run = With(name);
        run.Hero.weaponController.injection = null;
        run.Tap(Key.Digit1);
        Assert.Equal((2, false), (Held(name), Hud.gameController.item1View.isCooling));
    }

    [Fact]
    public void A_second_injection_is_not_spent_while_the_first_is_given()
    {
        using var run = With("inject");
        run.Tap(Key.Digit1);
        run.Until(() => run.Hero.weaponController.injection!.isPlaying);
        Assert.Null(Hud.gameController.item1View.Use());
        Assert.Equal(1, Held("inject"));
    }

    [Theory]
    [InlineData("inject")]
    [InlineData("bullet")]
    [InlineData("ammobox")]
    public void What_helps_a_weapon_is_not_spent_before_there_is_one(string name)
    {
        using var run = new GameRun((MissionRun.ScriptFile, Script.Whole(Script.LongWait)));
        Profile.LoadAll();
        Profile.Grant(name + ",1");
        MissionRun.Choice().Start(["M629"]);
        run.Until(() => HeroController.INSTANCE != null);
        Hud.gameController.item1View.SetItemName(name);
        Assert.Null(Hud.gameController.item1View.Use());
        Assert.Equal(1, Held(name));
    }

    [Fact]
    public void An_empty_button_says_so_and_a_missing_one_is_silent()
    {
        using var run = With("grenade", each: 0);
        run.Tap(Key.Digit2);
        Assert.Empty(Bubbles);
        run.Tap(Key.Digit1);
        Assert.Equal([WordResources.Format("hud_item_used_up", WordResources.GetWord("item_grenade"))], Bubbles);
        Assert.Equal((0, false), (Held("grenade"), Hud.gameController.item1View.isCooling));
    }
}
