namespace Linxi.Game.Tests;

/// <summary>A game with a small unseen window and a camera that looks along z at a blue background.</summary>
sealed class Studio : IDisposable
{
    public Studio(GraphicsQuality quality = GraphicsQuality.Plain, params (string Name, string Text)[] files)
    {
        Run = new(files);
        Window = new GameWindow(new WindowOptions("", 128, 128) { Quality = quality, Unseen = true });
        var eye = new SceneObject("eye") { Position = new(0, 0, -10) };
        Camera = eye.Add(new Camera { FieldOfView = 45, Background = new(0, 0, 1) });
    }

    /// <summary>Why tests cannot draw on this system; null where they can.</summary>
    public static string? Obstacle => OperatingSystem.IsMacOS() ? "macOS opens windows only on the main thread" : null;

    public GameRun Run { get; }
    public GameWindow Window { get; }
    public Camera Camera { get; }

    public static MeshRenderer Card(Vector3 place, float size, string shader, Color color)
    {
        var card = new SceneObject("card") { Position = place, LocalScale = new(size) }
            .Add(new MeshRenderer { Mesh = Shapes.Quad(), SharedMaterial = new(Shader.Find(shader)) });
        card.Material.SetColor("_MainColor", color);
        return card;
    }

    /// <summary>Steps, draws, and tells the colour in which that point of the world is seen.</summary>
    public Vector3 ColorAt(Vector3 point)
    {
        Run.Step();
        Window.Draw();
        Assert.Equal(Silk.NET.OpenGL.GLEnum.NoError, Window.Card.Gl.GetError());
        var place = Camera.WorldToViewport(point);
        return Graphics.ReadBack()!.Sample(new(place.X, 1 - place.Y)).AsVector3();
    }

    public void Dispose()
    {
        Window.Dispose();
        Run.Dispose();
    }
}

sealed class StudioFactAttribute : FactAttribute
{
    public StudioFactAttribute() => Skip = Studio.Obstacle;
}

sealed class StudioTheoryAttribute : TheoryAttribute
{
    public StudioTheoryAttribute() => Skip = Studio.Obstacle;
}
