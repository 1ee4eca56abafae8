namespace Linxi.Game.Tests;

/// <summary>The components that fit objects to the window's aspect ratio, at 720 pixels of height.</summary>
public sealed class RatioTests : IDisposable
{
    readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(1280, 60)]
    [InlineData(1440, 68.46f)]
    [InlineData(2880, 180)]
    public void The_field_of_view_follows_the_width_and_has_an_end(int width, float degrees)
    {
        var camera = new SceneObject("camera").Add<Camera>();
        Screen.Resize(width, 720);
        camera.Owner.Add<ScaleFovByUIRatio>();
        Assert.Equal(degrees, camera.FieldOfView, 0.01f);
    }

    [Fact]
    public void However_often_the_window_changes_the_shape_alone_decides()
    {
        SceneObject[] all =
        [
            Make(new ScaleByUIFullX { IsScaleX = false }), Make(new ScaleByUIFullY()), Make(new ScaleByUIRatio { pow = 2 }),
            Make(new LinearScaleByUIRatio()), Make(new ScaleByScreenHeight()), Make(new OffsetByPercent { percentX = 0.25f }),
        ];
        run.Step(2);
        Vector3[] Poses() => [.. all.Select(one => one.LocalScale + one.LocalPosition)];
        var usual = Poses();
        foreach (int width in new[] { 960, 1680, 960 })
        {
            Screen.Resize(width, 720);
            run.Step(2);
            Assert.NotEqual(usual, Poses());
        }
        Screen.Resize(1280, 720);
        run.Step(2);
        Assert.Equal(usual, Poses());
    }

    static SceneObject Make(Component fit)
    {
        var owner = new SceneObject("fitted") { LocalScale = new(3, 2, 1) };
        owner.Add<Component>(fit);
        return owner;
    }
}
