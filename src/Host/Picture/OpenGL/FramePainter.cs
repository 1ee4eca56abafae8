/*
 * Draws whole frames and serves single full-screen passes and reading back. Draw sorts the running
 * cameras, tidies the card, clears the window, and then for each camera collects its draws,
 * renders the sun's shadow if it shows the sky, and paints solid things, sky and see-through
 * things in that order. Begin precedes drawing into a target or the window, since it sets
 * framebuffer, viewport, winding and scene uniforms together. RememberPoses has to run before a
 * step, so that Draw has two poses to blend between.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>Draws a frame: every running camera in turn, each into its target or the window.</summary>
sealed class FramePainter : IDisposable
{
    readonly GraphicsCard card;
    readonly GL gl;
    readonly SceneUniforms uniforms;
    readonly QuadPainter quads;
    readonly DrawPainter painter;
    /// <summary>
    /// Null unless the quality is Fine; then no shadow pass runs and shaders get a zero shadow
    /// matrix.
    /// </summary>
    readonly SunShadow? shadow;
    readonly DrawList list = new();
    readonly List<Camera> cameras = [];
    readonly Mesh dome = SkyDome.Build();
    readonly Material sky = new(Shader.Find("sky"));

    public FramePainter(GraphicsCard card)
    {
        (this.card, gl) = (card, card.Gl);
        uniforms = new(gl);
        quads = new(card);
        painter = new(card, quads);
        WarmUp = new(card, quads);
        shadow = card.Quality == GraphicsQuality.Fine ? new(gl) : null;
    }

    /// <summary>One triangle over the whole picture.</summary>
    public static Mesh Cover { get; } = new([new(-1, -1, 0), new(-1, 3, 0), new(3, -1, 0)], [0, 1, 2]);

    public WarmUp WarmUp { get; }
    public GraphicsQuality Quality => card.Quality;

    /// <summary>Call before a step whose beginning and end a frame is to be drawn between.</summary>
    public static void RememberPoses()
    {
        foreach (var camera in Camera.Running)
            camera.RememberPose();
        foreach (var renderer in Renderer.Running)
            renderer.RememberPose();
    }

    /// <param name="blend">From 0, the remembered poses, to 1, the present ones.</param>
    public void Draw(float blend)
    {
        painter.Blend = blend;
        cameras.Clear();
        cameras.AddRange(Camera.Running);
        cameras.Sort(Camera.DrawingOrder);
        BindLevelTextures();
        // Has to come before the window is cleared, because sweeping away many twins on a software
        // driver draws over the window.
        card.Sweep();
        WarmUp.Advance();
        // Clears the window even if no camera draws to it, so nothing of an earlier frame shows
        // through.
        Begin(null, default);
        card.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit, Color.Black);
        foreach (var camera in cameras)
        {
            // Behind a covered level, cameras with a target of their own wait until the warm-up is
            // done. Those of the window still draw, and a skipped camera doesn't report itself
            // drawn.
            if (camera.Target is not null && Graphics.IsLevelCovered && WarmUp.IsBusy) continue;
            Draw(camera, camera.ViewBetweenSteps(blend));
            camera.ReportDrawn();
        }
        Graphics.FramesDrawn++;
    }

    /// <summary>
    /// Nothing is cleared first, so a material that blends adds to what the target already holds.
    /// </summary>
    public void Fill(RenderTarget target, Material material, Texture source, int pass)
    {
        Begin(target, default);
        DrawCover(material, source, pass);
    }

    public Texture ReadBack(RenderTarget? target)
    {
        var (width, height) = SizeOf(target);
        if (target is null) gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        else card.Get(target).BeginReading();
        var pixels = new byte[width * height * 4];
        // Waits until the card has finished the drawing it reads from, so calling this during play
        // can stall a frame.
        gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        var picture = new Texture(width, height);
        // OpenGL returns the bottom row first, so the window's rows are turned over: with a height
        // of 720, row 0 goes to 719. A target was drawn upside down, and its row 0 is the top
        // already.
        for (int row = 0; row < height; row++)
            picture.Write(0, target is null ? height - 1 - row : row, width, 1, pixels.AsSpan(row * width * 4));
        return picture;
    }

    /// <summary>
    /// The card isn't disposed here, and its context must still be alive, because the parts delete
    /// their OpenGL objects through it.
    /// </summary>
    public void Dispose()
    {
        shadow?.Dispose();
        painter.Dispose();
        quads.Dispose();
        uniforms.Dispose();
    }

    static (int Width, int Height) SizeOf(RenderTarget? target) =>
        target is null ? (Screen.Width, Screen.Height) : (target.Width, target.Height);

    void BindLevelTextures()
    {
        card.Bind((int)HostTexture.LightMap, Atmosphere.Current.LightMap);
        card.Bind((int)HostTexture.Fronts, Atmosphere.Current.Fronts);
    }

    void Draw(Camera camera, in View view)
    {
        // A graphics card can afford the meshes of a picture twice as large.
        list.Collect(view, camera.Layers, SizeOf(camera.Target).Height * (card.Quality == GraphicsQuality.Fine ? 2 : 1));
        // Runs before Begin, for it binds its own framebuffer and overwrites the scene uniforms;
        // Begin then passes on the new WorldToShadow.
        if (camera.Clear == CameraClear.Sky) shadow?.Draw(view, camera.Layers, card, uniforms, painter);

        painter.Lighting.Collect(view);
        Begin(camera.Target, view);
        Clear(camera);
        if (camera.Backdrop is { } backdrop) DrawCover(backdrop);
        painter.Draw(list.Solid, view);
        // See-through draws write no depth, so a sky drawn after them would paint over them. After
        // the solid ones, it need only fill what they left open.
        if (camera.Clear == CameraClear.Sky) DrawSky(Atmosphere.Current);
        painter.Draw(list.SeenThrough, view);
    }

    void Begin(RenderTarget? target, in View view)
    {
        if (target is null) gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        else card.Get(target).BeginDrawing();
        var (width, height) = SizeOf(target);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        // Turning a target's picture upside down mirrors its triangles, so their front is wound
        // the other way than in the window.
        gl.FrontFace(target is null ? FrontFaceDirection.CW : FrontFaceDirection.Ccw);
        uniforms.Set(view, upright: target is null ? 1 : -1, shadow?.WorldToShadow ?? default);
    }

    void Clear(Camera camera)
    {
        if (camera.Clear == CameraClear.Nothing) return;
        // A perspective view is filled by the dome, which makes clearing the colour wasted work.
        // An orthographic camera, or air without a sky, still needs the background.
        bool skyCoversAll = camera is { Clear: CameraClear.Sky, Orthographic: false } && Atmosphere.Current.Sky is not null;
        bool keepsColor = skyCoversAll || camera.Clear == CameraClear.Depth;
        card.Clear(ClearBufferMask.DepthBufferBit | (keepsColor ? 0 : ClearBufferMask.ColorBufferBit), camera.Background);
    }

    void DrawCover(Material material, Texture? source = null, int pass = 0)
    {
        card.Use(material, mainTexture: source, pass: pass);
        card.Draw(Cover, Cover.Parts[0]);
    }

    void DrawSky(Atmosphere air)
    {
        if (air.Sky is null) return;
        // Set before Use, which is where the material's values are applied to the program.
        sky.SetFloat("_Lowest", air.SkyLowest);
        card.Use(sky, mainTexture: air.Sky).SetObject(Matrix4x4.CreateRotationY(float.DegreesToRadians(air.SkyTurn)));
        card.Draw(dome, dome.Parts[0]);
    }
}
