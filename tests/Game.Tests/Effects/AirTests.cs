/*
 * Follows bent air from its creation on the ScreenEffect stack to its end. While something in view
 * bends the air, a camera of its own is on, and its target is handed as a texture to the material
 * that draws the final image. The constructor joins one eye camera to the stack and lets two steps
 * pass, so each test begins with a working image. The later tests measure how long the effects
 * live, in seconds of the run.
 */
namespace Linxi.Game.Tests;

public sealed class AirTests : IDisposable
{
    /// <summary>
    /// Field initializers run from top to bottom, so the game must stay first: the stack and the
    /// camera are made inside it.
    /// </summary>
    readonly GameRun run = new();
    readonly ScreenEffect stack = Assets.Get<Template>("Main/ScreenEffect")!.Copy().Get<ScreenEffect>()!;
    readonly Camera eye = new SceneObject("eye").Add(new Camera { FieldOfView = 45 });

    public AirTests()
    {
        stack.IncludeCamera(eye);
        run.Step(2);
    }

    /// <summary>
    /// Looked up at each call, because another effect brings another material.
    /// </summary>
    Texture? BentBy => stack.dynamicResolution.Material.GetTexture(AbsEffect.AirTexture);

    public void Dispose() => run.Dispose();

    [Fact]
    public void Every_effect_is_refracted_while_something_in_view_bends_the_air()
    {
        Assert.Equal((null, false), (BentBy, stack.airEffectCamera.On));
        stack.CreateAirEffect(AirDistortEffect.HotAir, new() { pos = new(0, 0, 10), duration = 60 });
        run.Step(3);
        Assert.Same(stack.airEffectCamera.Target, BentBy);
        stack.PushEffect(CEffect.FishEye);
        run.Step(3);
        Assert.Equal(("screen/lens", true), (stack.dynamicResolution.Material.Shader.Name, BentBy != null));

        // The hot air is at z 10. From the origin, turned by 180 degrees, the eye has it at its
        // back; from z −100 it faces it across 110 units, which is too far to count.
        foreach (var (away, turned) in new[] { (0, 180), (-100, 0) })
        {
            (eye.Owner.Position, eye.Owner.Euler) = (new(0, 0, away), new(0, turned, 0));
            run.Step(3);
            Assert.NotSame(stack.airEffectCamera.Target, BentBy);
            Assert.False(stack.airEffectCamera.On);
        }
    }

    [Fact]
    public void The_air_follows_the_first_camera_and_outlives_it()
    {
        eye.Owner.Position = new(5, 3, 1);
        run.Step();
        Assert.Equal(eye.Owner.Position, stack.airEffectCamera.Owner.Position);
        // The air's camera only copies the position. If it hung below the eye it would die here,
        // and the next camera would find none.
        eye.Owner.DestroyNow();
        run.Step(2);
        stack.ExcludeAllCamera();
        var next = new SceneObject("next") { Position = new(1, 2, 3) }.Add<Camera>();
        stack.IncludeCamera(next);
        run.Step();
        Assert.Equal(next.Owner.Position, stack.airEffectCamera.Owner.Position);
    }

    [Theory]
    [InlineData(AirDistortEffect.HotAir, 0.3f, 1)]
    [InlineData(AirDistortEffect.LightLine, 0.3f, 1)]
    [InlineData(AirDistortEffect.BombWave, 0, 0.1f)]
    [InlineData(AirDistortEffect.DismissCircle, 0, 0.02f)]
    [InlineData(AirDistortEffect.DismissCircle, 0.8f, 0.8f)]
    public void What_bends_the_air_ends_by_itself(AirDistortEffect kind, float duration, float lives)
    {
        // While switched off, a request is dropped and not kept for later, so exactly one object
        // exists after the second call.
        stack.DisableAirEffect();
        stack.CreateAirEffect(kind);
        Assert.Empty(Scene.All<AirObject>());
        stack.EnableAirEffect();
        stack.CreateAirEffect(kind, new() { pos = new(0, 0, 10), From = Vector3.UnitZ, To = new(0, 1, 9), duration = duration });
        Assert.Single(Scene.All<AirObject>());
        Assert.Equal(lives, run.Until(() => Scene.All<AirObject>().Count == 0), 0.05f);
    }

    [Fact]
    public void A_roar_ignores_slow_motion_but_waits_in_a_pause()
    {
        Time.Scale = 0.1f;
        var roar = stack.PlayBossFaceAirEffect(duration: 3)!;
        run.Play(1.5f);
        // At a tenth of the speed only 0.15 s of game time have passed, yet the roar is halfway
        // through its 3 s. The 5 s of pause do not count, which leaves 1.5 s.
        Assert.Equal(1, roar.GetPercent());
        var pause = Time.Hold(0);
        run.Play(5);
        pause.Release();
        Assert.Equal(1.5f, run.Until(() => !roar.meshRender.Owner.Active), 0.05f);
    }

    [Fact]
    public void The_end_of_one_roar_does_not_end_the_next()
    {
        var roar = stack.PlayBossFaceAirEffect(duration: 2)!;
        run.Play(1);
        roar.Stop();
        run.Step();
        // Stop fades for about 0.125 s, and this call falls into that fade. It gets the same
        // object back and must cancel the old end, or the roar would be gone a second later.
        Assert.Same(roar, stack.PlayBossFaceAirEffect(duration: 2));
        run.Play(1);
        Assert.True(roar.meshRender.Owner.Active);
        roar.Stop();
        Assert.Equal(0.125f, run.Until(() => !roar.meshRender.Owner.Active), 0.03f);
    }
}
