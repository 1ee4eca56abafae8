namespace Linxi.Game.Tests;

public sealed class ScopeTests
{
    [Theory]
    [InlineData("AUG")]
    [InlineData("SCAR")]
    [InlineData("G36")]
    [InlineData("Swift")]
    [InlineData("M21")]
    public void The_weapon_is_out_of_the_way_before_its_scope_shows(string weapon)
    {
        using var range = new ShootingRange(weapon, files: FixedBalance.ShippedWeapons);
        var scope = (GameScopeImage)range.Gun.scope!;
        range.Tap(Key.MouseRight);
        range.Until(() =>
        {
            bool isInTheWay = range.Gun.Owner.Find("gun")!.ActiveInScene;
            Assert.False(isInTheWay && scope.Owner.Active && scope.panelTweener.Value > 0.3f);
            return scope.panelTweener.Value == 1;
        }, within: 1);
    }

    [Theory]
    [InlineData("AUG", 1.02f, 0.03f)]
    [InlineData("G36", 1.02f, 0.03f)]
    [InlineData("SCAR", 1.02f, 0.03f)]
    [InlineData("Swift", 1.1f, 0.2f)]
    public void A_shot_makes_the_lens_jump_and_it_settles_at_its_own_pace(string weapon, float jump, float seconds)
    {
        using var range = new ShootingRange(weapon);
        range.Aim();
        var lens = ((GameScopeImage)range.Gun.scope!).offsetTrans;
        Assert.Equal((1, false), (lens.LocalScale.X, range.Gun.Owner.Find("gun")!.ActiveInScene));
        range.Tap(Key.MouseLeft);
        range.Until(() => lens.LocalScale.X > 1);
        Assert.Equal(jump, lens.LocalScale.X, 0.005f);
        Assert.Equal(seconds, range.Until(() => lens.LocalScale.X == 1), 0.035f);
    }

    [Fact]
    public void Marks_spread_with_a_shot_and_are_back_for_the_next_but_one()
    {
        using var range = new ShootingRange("SCAR");
        range.Aim();
        var mark = ((GameScopeNormal)range.Gun.scope!).arrowTrans[0];
        range.Tap(Key.MouseLeft);
        Assert.InRange(mark.LocalPosition.Y, 20, 40);
        Assert.Equal(0.4f, range.Until(() => mark.LocalPosition.Y == 0), 0.05f);
    }
}
