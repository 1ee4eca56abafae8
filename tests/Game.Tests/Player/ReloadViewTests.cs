namespace Linxi.Game.Tests;

public sealed class ReloadViewTests
{
    const int Width = 160, Height = 90, StepsBetweenSamples = 8;
    const float LongestShare = 0.2f, CentreSize = 0.08f, Noticeable = 0.03f;

    [RenderTheory]
    [MemberData(nameof(ArmouryTests.Pairs), MemberType = typeof(ArmouryTests))]
    public void A_reload_leaves_the_middle_of_the_view_free(string first, string second)
    {
        using var range = new ShootingRange($"{first},{second}");
        using var window =
            new GameWindow(new WindowOptions("", Width, Height) { Quality = GraphicsQuality.Plain, Hidden = true });
        foreach (string weapon in new[] { first, second }.Distinct())
        {
            range.Take(weapon);
            range.Shoot();
            range.Tap(Key.R);

            List<bool> samples = [];
            for (; range.Gun.state == GameWeaponGun.State.RELOAD; range.Step(StepsBetweenSamples))
                samples.Add(CoversTheCentre(range.Gun, window));
            Assert.True(samples.Count > 3, weapon);
            Assert.True(samples.Count(covered => covered) <= LongestShare * samples.Count, weapon);
        }
    }

    static bool CoversTheCentre(GameWeapon weapon, GameWindow window)
    {
        var shown = Centre(window);
        weapon.SetVisible(false);
        var hidden = Centre(window);
        weapon.SetVisible(true);
        return shown.Zip(hidden).Average(pair => (pair.First - pair.Second).Length() > Noticeable ? 1 : 0) > 0.25;
    }

    static Vector4[] Centre(GameWindow window)
    {
        window.Draw();
        var frame = Graphics.ReadBack()!;
        return [.. from x in Enumerable.Range(-2, 5) from y in Enumerable.Range(-2, 5)
            select frame.Sample(new Vector2(0.5f) + new Vector2(x * Height / (float)Width, y) * CentreSize / 2)];
    }
}
