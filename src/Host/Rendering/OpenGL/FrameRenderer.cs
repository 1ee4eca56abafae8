/*
 * Draws a frame in one call to Draw, which clears the window and then takes the running cameras in
 * sorted order. For each camera it collects a draw list and lights, renders the sun's shadow map
 * if there is one to draw, begins a pass on the camera's target and draws opaque items, sky and
 * transparent items. BeginPass sets the framebuffer, viewport, winding and view uniforms, for Blit
 * as well. The uniforms, draw list and list renderer are reused from camera to camera, so each
 * camera must be finished before the next begins.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>Renders a frame: every running camera in order of depth, into its render target or the window.</summary>
sealed class FrameRenderer : IDisposable
{
    readonly GraphicsDevice device;
    readonly GL gl;
    readonly SceneUniforms uniforms;
    readonly QuadBatcher quadBatcher;
    readonly DrawListRenderer listRenderer;
    readonly SunShadowMap? shadow;
    readonly DrawList drawList = new();
    readonly List<Camera> cameras = [];
    readonly Mesh skyDome = SkyDome.Build();
    readonly Material skyMaterial = new(Shader.Find("sky"));
    /// <summary>
    /// The value of Time.Steps at the latest Draw. Once more than FrameClock.MaxSteps steps pass
    /// without a frame, IsWarmingUp turns false.
    /// </summary>
    long drawnInStep;

    public FrameRenderer(GraphicsDevice device)
    {
        this.device = device;
        gl = device.Gl;
        uniforms = new(gl);
        quadBatcher = new(device);
        listRenderer = new(device, quadBatcher);
        WarmUp = new(device, quadBatcher);
        Rehearsal = new(WarmUp);
        // Only fine quality has a shadow map; otherwise BeginPass passes a default matrix in its
        // place.
        shadow = device.Quality == GraphicsQuality.Fine ? new(gl) : null;
    }

    /// <summary>The mesh of full-screen passes.</summary>
    public static Mesh FullScreenTriangle { get; } = new([new(-1, -1, 0), new(-1, 3, 0), new(3, -1, 0)], [0, 1, 2]);

    public WarmUp WarmUp { get; }
    public Rehearsal Rehearsal { get; }

    /// <summary>
    /// Whether anything is left to prepare for its first frame. False while no frames are drawn, as in a minimized window, or
    /// loading would never end.
    /// </summary>
    public bool IsWarmingUp => (!WarmUp.IsDone || Rehearsal.IsBusy) && Time.Steps - drawnInStep <= FrameClock.MaxSteps;

    public GraphicsQuality Quality => device.Quality;

    /// <summary>Call before the last step of a frame, so that the frame can be interpolated.</summary>
    public static void RecordPoses()
    {
        foreach (var camera in Camera.Running)
            camera.RecordPose();
        foreach (var renderer in Renderer.Running)
            renderer.RecordPose();
    }

    /// <param name="interpolation">The blend between the recorded poses (0) and the current ones (1).</param>
    public void Draw(float interpolation)
    {
        listRenderer.Interpolation = interpolation;
        drawnInStep = Time.Steps;
        // Sorts a copy, so that the order of Camera.Running stays as it is.
        cameras.Clear();
        cameras.AddRange(Camera.Running);
        cameras.Sort(Camera.DrawingOrder);
        device.FreeUnused();
        Rehearsal.Advance();
        WarmUp.Advance();
        BeginPass(null, default);
        device.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit, Color.Black);
        foreach (var camera in cameras)
        {
            // Without a cover the right side is null and the comparison false, so no camera counts
            // as covered. A covered camera is drawn only while the rehearsal draws, and then only
            // with the items it takes.
            bool isCovered = camera.Depth < Graphics.Cover?.Depth;
            if (isCovered && !Rehearsal.IsDrawing) continue;
            listRenderer.Rehearsal = isCovered ? Rehearsal : null;
            Draw(camera, camera.InterpolatedView(interpolation));
            camera.ReportDrawn();
        }
        Graphics.FramesDrawn++;
    }

    public void Blit(RenderTarget target, Material material, Texture source, int pass)
    {
        BeginPass(target, default);
        DrawFullScreen(material, source, pass);
    }

    public Texture ReadBack(RenderTarget? target)
    {
        var (width, height) = SizeOf(target);
        if (target is null) gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        else device.Get(target).BeginReading();
        var pixels = new byte[width * height * 4];
        gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        var copy = new Texture(width, height);
        // OpenGL reads the window from the bottom row up, so its rows are reversed: of 3 rows, row
        // 0 goes to row 2. Targets are drawn upside down (see BeginPass) and keep their order.
        for (int row = 0; row < height; row++)
            copy.Write(0, target is null ? height - 1 - row : row, width, 1, pixels.AsSpan(row * width * 4));
        return copy;
    }

    /// <summary>
    /// Frees the quad batcher here, since DrawListRenderer disposes only its skinned batcher.
    /// </summary>
    public void Dispose()
    {
        shadow?.Dispose();
        listRenderer.Dispose();
        quadBatcher.Dispose();
        uniforms.Dispose();
    }

    static (int Width, int Height) SizeOf(RenderTarget? target) =>
        target is null ? (Screen.Width, Screen.Height) : (target.Width, target.Height);

    void Draw(Camera camera, in View view)
    {
        // A GPU can afford the LODs of twice the resolution.
        int lodScale = device.Quality == GraphicsQuality.Fine ? 2 : 1;
        drawList.Collect(view, camera.Layers, SizeOf(camera.Target).Height * lodScale);
        // Comes before BeginPass, which hands the shadow matrix to the uniforms and binds the
        // camera's own framebuffer.
        if (camera.Clear == CameraClear.Sky && device.Quality == GraphicsQuality.Fine)
            shadow?.Draw(view, camera.Layers, device, uniforms, listRenderer);

        if (drawList.HasMeshes) device.BindSceneTextures();
        listRenderer.Lighting.Collect(view);
        BeginPass(camera.Target, view);
        Clear(camera);
        if (camera.Backdrop is { } backdrop) DrawFullScreen(backdrop);
        listRenderer.Draw(drawList.Opaque, view);
        if (camera.Clear == CameraClear.Sky) DrawSky(Atmosphere.Current);
        // Transparent items come last because they blend with what is already there, sky included.
        listRenderer.Draw(drawList.Transparent, view);
        if (camera is { DepthCopy: { } copy, Target: { } target }) CopyDepth(target, copy);
    }

    void CopyDepth(RenderTarget target, DepthTexture copy)
    {
        copy.Resize(target.Width, target.Height);
        device.Get(copy).Fill(device.Get(target));
    }

    void BeginPass(RenderTarget? target, in View view)
    {
        if (target is null) gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        else device.Get(target).BeginDrawing();
        var (width, height) = SizeOf(target);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        // Drawing upside down mirrors the triangles and reverses their winding, so the front face
        // has to change together with the sign of upright.
        gl.FrontFace(target is null ? FrontFaceDirection.CW : FrontFaceDirection.Ccw);
        uniforms.Set(view, upright: target is null ? 1 : -1, shadow?.WorldToShadow ?? default);
    }

    void Clear(Camera camera)
    {
        if (camera.Clear == CameraClear.Nothing) return;
        // Must agree with DrawSky, which draws nothing without a sky texture: colour left
        // uncleared would then show through. An orthographic view does not count as filled by the
        // dome, so its colour is cleared too.
        bool skyCoversAll = camera is { Clear: CameraClear.Sky, Orthographic: false } && Atmosphere.Current.Sky is not null;
        bool keepsColor = skyCoversAll || camera.Clear == CameraClear.Depth;
        device.Clear(ClearBufferMask.DepthBufferBit | (keepsColor ? 0 : ClearBufferMask.ColorBufferBit), camera.Background);
    }

    /// <summary>
    /// The triangle's long edge is the line x + y = 2, through the corner (1, 1), so it covers the
    /// whole square from -1 to 1.
    /// </summary>
    void DrawFullScreen(Material material, Texture? source = null, int pass = 0)
    {
        device.Use(material, mainTexture: source, pass: pass);
        device.Draw(FullScreenTriangle, FullScreenTriangle.Parts[0]);
    }

    void DrawSky(Atmosphere atmosphere)
    {
        if (atmosphere.Sky is null) return;
        skyMaterial.SetFloat("_Bottom", atmosphere.SkyBottom);
        var rotation = Matrix4x4.CreateRotationY(float.DegreesToRadians(atmosphere.SkyRotation));
        device.Use(skyMaterial, mainTexture: atmosphere.Sky).SetTransform(rotation);
        device.Draw(skyDome, skyDome.Parts[0]);
    }
}
