/*
 * Checks the blood that lands on the player's screen: claw marks from an attack, splashes from a
 * hit close by, and the pane that runs down the view. Marks and splashes fade by themselves and
 * stop running, which is how the tests measure their time. The edition flags in Profile choose the
 * colour or suppress the blood.
 */
using static Linxi.Game.Tests.Fight;

namespace Linxi.Game.Tests;

public sealed class ScreenBloodTests
{
    [Fact]
    public void An_attack_leaves_claw_marks_on_the_HUD_that_fade_in_real_time()
    {
        using var run = Against(BehindDoor, out var zombie, "4,0,0");
        zombie.AnimationRightAttack(-35);
        var marks = Assert.Single(Scene.All<ZombieAttackBlood>());
        Assert.InRange(marks.Owner.LocalPosition.X, -UICamera.Width / 2, UICamera.Width / 2);
        Assert.InRange(marks.Owner.LocalPosition.Y, -UICamera.Height / 2, UICamera.Height / 2);

        Time.Hold(0.1f);
        // Game time is held at a tenth, so marks that faded on it would need 35 s instead of 3.5.
        Assert.Equal(3.5, run.Until(() => !marks.IsRunning), 0.1);
    }

    [Fact]
    public void A_pooled_splash_plays_like_a_new_one()
    {
        using var run = new MissionRun();
        for (int use = 0; use < 2; use++)
        {
            ZombieAttackedBlood.Show("Effect/ZombieAttacked", 1);
            var splash = Assert.Single(OnScreen.Hud.Owner.GetAllBelow<ZombieAttackedBlood>());
            run.Play(0.1f);
            // The second round is the real check: a splash that kept the state of its first end
            // would show another alpha and a finished tween.
            Assert.Equal((0.8f, true), (splash.Owner.Require<Panel>().Alpha, splash.posTweener.tweenFactor < 0.1f));
            Assert.Equal(3.4, run.Until(() => !splash.IsRunning), 0.1);
        }
    }

    [Theory]
    [InlineData(false, false, "Blood")]
    [InlineData(true, false, "Blood_green")]
    [InlineData(true, true, null)]
    public void Blood_runs_down_the_screen_as_the_edition_allows(bool tonedDown, bool noBlood, string? blood)
    {
        using var run = new MissionRun();
        (Profile.isRiverCrab, Profile.isNoBlood) = (tonedDown, noBlood);
        var pane = PrefabResources.Spawn("Item/BloodInEyes")!;
        run.Step(2);
        // Green needs only the first flag, but no blood wins over it: no pass is left, and the
        // name is null.
        Assert.Equal(blood, pane.GetAllBelow<Camera>().Select(pass => pass.Backdrop!.Name).LastOrDefault());
    }

    [Theory]
    [InlineData(1, false, 1)]
    [InlineData(6, false, 0)]
    [InlineData(1, true, 0)]
    public void Only_a_hit_close_by_splashes_the_screen_and_none_with_blood_off(float distance, bool noBlood, int splashes)
    {
        using var run = new MissionRun();
        Profile.isNoBlood = noBlood;
        ZombieAttackedBlood.Show("Effect/ZombieAttacked", distance);
        // Splashes last about 3.5 s, so one that was shown is still there after 1.4 s.
        run.Play(1.4f);
        Assert.Equal(splashes, Scene.All<ZombieAttackedBlood>().Count);
        // Passes on an empty list too, which is the case in the rows without a splash.
        Assert.All(Scene.All<ZombieAttackedBlood>(), splash => Assert.InRange(splash.Owner.LocalScale.X, 1, 2));
    }
}
