/*
 * Checks the two ways in which the menu's goldEffect throws money: as a trace that flies to a
 * target and as rain that falls and ends. Both tests load the menu scene, let it play for half a
 * second, start the effect and then follow the active icons below its owner.
 */
namespace Linxi.Game.Tests;

/// <summary>The money that bursts and flies in the menu.</summary>
public sealed class BurstTests
{
    [Fact]
    public void Money_flies_to_its_target_however_it_is_thrown()
    {
        using var run = new GameRun();
        SampleProfile.Take(SampleProfile.Midway);
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        var menu = Menu.INSTANCE!;
        var target = menu.mTopbar.gold.mark.Position;
        menu.goldEffect.ShowTrace(MoneyType.Gold, 30, Vector3.Zero, target);
        run.Step();
        var icons = menu.goldEffect.Owner.GetAllBelow<GoldBoomEffectItemTrace>().Where(icon => icon.Owner.Active).ToList();
        Assert.Equal(30, icons.Count);
        // The last place of each icon is kept here at every check, because an icon is destroyed on
        // arrival and can't be asked afterwards. Each must have vanished within 100 units of the
        // target.
        var last = icons.ToDictionary(icon => icon, icon => icon.Owner.Position);
        run.Until(() =>
        {
            foreach (var icon in icons.Where(icon => !icon.IsDestroyed))
                last[icon] = icon.Owner.Position;
            return icons.TrueForAll(icon => icon.IsDestroyed);
        }, within: 2.5f);
        Assert.All(last.Values, place => Assert.InRange((place - target).Length(), 0, 100));
    }

    [Fact]
    public void Rain_covers_the_window_bounces_and_ends()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        var effect = Menu.INSTANCE!.goldEffect;
        effect.ShowFall(MoneyType.Cash, 60);
        run.Play(1);
        var places = effect.Owner.GetAllBelow<GoldBoomEffectItemFall>().Where(icon => icon.Owner.Active)
            .Select(icon => icon.Owner.LocalPosition).ToList();
        Assert.Equal(60, places.Count);
        // Some icons must lie beyond a quarter of the width on either side of the middle, and none
        // may have dropped below the lower edge.
        Assert.True(places.Max(place => place.X) > UICamera.Width / 4 && places.Min(place => place.X) < -UICamera.Width / 4);
        Assert.True(places.Min(place => place.Y) > -UICamera.Height / 2);
        // Together with the first second this makes 3.5 seconds, after which no icon may be left
        // active.
        run.Play(2.5f);
        Assert.DoesNotContain(effect.Owner.GetAllBelow<SpinningIcon>(), icon => icon.Owner.Active);
    }
}
