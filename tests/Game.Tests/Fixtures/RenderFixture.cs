namespace Linxi.Game.Tests;

/// <summary>A game with a small hidden window and a camera that looks along z at a blue background.</summary>
sealed class RenderFixture : IDisposable
{
    public RenderFixture(GraphicsQuality quality = GraphicsQuality.Plain, params (string Name, string Text)[] files)
    {
        Run = new(files);
        Window = new GameWindow(new WindowOptions("", 128, 128) { Quality = quality, Hidden = true });
        var owner = new SceneObject("camera") { Position = new(0, 0, -10) };
        Camera = owner.Add(new Camera { FieldOfView = 45, Background = new(0, 0, 1) });
    }

    /// <summary>The reason why rendering can't be tested on this system, or null where it can.</summary>
    public static string? Obstacle => OperatingSystem.IsMacOS() ? "macOS opens windows only on the main thread" : null;

    public GameRun Run { get; }
    public GameWindow Window { get; }
    public Camera Camera { get; }

    public static MeshRenderer Quad(Vector3 position, float size, string shader, Color color)
    {
        var quad = new SceneObject("quad") { Position = position, LocalScale = new(size) }
            .Add(new MeshRenderer { Mesh = Shapes.Quad(), SharedMaterial = new(Shader.Find(shader)) });
        quad.Material.SetColor("_MainColor", color);
        return quad;
    }

    /// <summary>Steps, renders a frame, and reads back the colour at a world position.</summary>
    public Vector3 ColorAt(Vector3 point)
    {
        Run.Step();
        Window.Draw();
        Assert.Equal(Silk.NET.OpenGL.GLEnum.NoError, Window.Device.Gl.GetError());
        var position = Camera.WorldToViewport(point);
        return Graphics.ReadBack()!.Sample(new(position.X, 1 - position.Y)).AsVector3();
    }

    public void Dispose()
    {
        Window.Dispose();
        Run.Dispose();
    }
}

sealed class RenderFactAttribute : FactAttribute
{
    public RenderFactAttribute() => Skip = RenderFixture.Obstacle;
}

sealed class RenderTheoryAttribute : TheoryAttribute
{
    public RenderTheoryAttribute() => Skip = RenderFixture.Obstacle;
}
