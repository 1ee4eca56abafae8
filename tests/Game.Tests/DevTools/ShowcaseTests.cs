/*
 * Checks the shadow's offset as plain arithmetic, and the two weapon scenes through their
 * MenuTurntable, which loads the weapon and reacts to keys.
 */
namespace Linxi.Game.Tests;

/// <summary>The scenes that pose weapons for a picture or a recording.</summary>
public sealed class ShowcaseTests
{
    /// <summary>
    /// The rows fit x = 0.2 − yaw / 100 and y = 0.15 − 0.0015 × (pitch + yaw), with angles above
    /// 180 counted as negative: yaw 320 is −40, which gives x = 0.6.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.2f, 0.15f)]
    [InlineData(0, 50, -0.3f, 0.075f)]
    [InlineData(350, 320, 0.6f, 0.225f)]
    [InlineData(300, 350, 0.3f, 0.255f)]
    public void A_shadow_slides_as_the_weapon_turns(float pitch, float yaw, float x, float y)
    {
        var offset = TestShadow.Offset(new(pitch, yaw, 5));
        Assert.Equal(x, offset.X, 0.001f);
        Assert.Equal(y, offset.Y, 0.001f);
    }

    [Fact]
    public void A_key_holds_up_each_part()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        run.LoadScene("_gunPoses");
        var stage = Scene.All<MenuTurntable>().Single();
        run.Until(() => stage.gunShow != null);
        run.Tap(Key.Digit2);
        run.Play(2.5f);
        var weapon = stage.gunShow!.Owner;
        Assert.True(Vector3.Distance(new(2.2f, 0, 1.5f), weapon.LocalPosition) < 0.01f);
        // Wrapped, because the same turn may be read back as 320.
        Assert.Equal(-40, Geometry.Wrap180(weapon.LocalEuler.Y), 0.1f);
    }

    [Fact]
    public void Every_weapon_turns_once_and_after_the_last_comes_the_first()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        run.LoadScene("_gunCapture");
        var stage = Scene.All<MenuTurntable>().Single();
        run.Play(13);
        Assert.Equal("M629", stage.loader!.weaponName);

        run.Tap(Key.Space);
        HashSet<string> seen = [];
        // Add returns false for a name already seen, so this ends when M629 comes round again; the
        // count keeps it from ending while the first weapon still stands there.
        run.Until(() => !seen.Add(stage.loader!.weaponName) && stage.loader.weaponName == "M629" && seen.Count > 1, within: 600);
        Assert.Equal(ProfileGunConfigs.allArray.Where(ProfileGunConfigs.IsAvailable).Order(), seen.Order());
    }
}
