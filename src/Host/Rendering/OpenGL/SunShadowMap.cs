/*
 * Renders the depth of moving shadow casters, as the sun sees them, into a square texture. Draw
 * places the sun's view ahead of the camera, filters the collected items and hands them to the
 * given renderer. Afterwards its framebuffer, viewport and scene uniforms are still set, so the
 * caller must set its own before drawing the scene with WorldToShadow.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>The shadow map of dynamic objects in front of a camera. Static geometry has its shadows in the light map.</summary>
sealed unsafe class SunShadowMap : IDisposable
{
    const int Resolution = 2048;
    const float Radius = 36, DepthRange = 300;
    const TextureTarget Texture2D = TextureTarget.Texture2D;

    readonly GL gl;
    readonly uint texture, framebuffer;
    readonly DrawList casters = new();
    readonly Material depthOnly = new(Shader.Find("shadow"));

    public SunShadowMap(GL gl)
    {
        this.gl = gl;
        texture = gl.GenTexture();
        framebuffer = gl.GenFramebuffer();
        gl.ActiveTexture(TextureUnit.Texture0 + (int)EngineTexture.ShadowMap);
        gl.BindTexture(Texture2D, texture);
        gl.TexImage2D(Texture2D, 0, InternalFormat.DepthComponent24, Resolution, Resolution, 0,
            PixelFormat.DepthComponent, PixelType.Float, null);
        gl.TexParameter(Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        // Sampling returns the result of a depth comparison, which linear filtering then blends
        // between texels.
        gl.TexParameter(Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, Texture2D, texture, 0);
        // There is no color attachment, so drawing to and reading from color buffers is turned
        // off.
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        // Pushes depths away from the sun against self-shadowing, but only while Draw enables the
        // offset.
        gl.PolygonOffset(2.5f, 4);
    }

    public Matrix4x4 WorldToShadow { get; private set; }

    public void Draw(in View camera, LayerMask layers, GraphicsDevice device, SceneUniforms uniforms, DrawListRenderer renderer)
    {
        // The center lies 28.8 units ahead, so the map reaches from 7.2 behind the camera to 64.8
        // in front.
        var sun = ViewOfSun(camera.Position + camera.Forward * (Radius * 0.8f));
        // Maps clip space to texture space: -1 becomes 0, and 1 becomes 1.
        WorldToShadow = sun.WorldToClip * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(new(0.5f));
        casters.Collect(sun, layers, Resolution);
        foreach (ref var item in casters.Opaque)
        {
            bool casts = item.Renderer is ModelRenderer { CastsShadow: true } && !item.Mesh!.IsBaked;
            // Items are blanked rather than removed, and the depth material replaces only the
            // list's reference.
            item = casts ? item with { Material = depthOnly } : default;
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.Viewport(0, 0, Resolution, Resolution);
        device.Clear(ClearBufferMask.DepthBufferBit);
        uniforms.Set(sun, upright: 1, default);
        gl.Enable(EnableCap.PolygonOffsetFill);
        renderer.Draw(casters.Opaque, sun);
        gl.Disable(EnableCap.PolygonOffsetFill);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(framebuffer);
        gl.DeleteTexture(texture);
    }

    static View ViewOfSun(Vector3 center)
    {
        var forward = -Vector3.Normalize(Atmosphere.Current.SunDirection);
        // Under a nearly vertical sun, the cross product with Y would almost vanish.
        var right = Vector3.Normalize(Vector3.Cross(MathF.Abs(forward.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY, forward));
        var up = Vector3.Cross(forward, right);

        // Snapping to whole texels keeps the shadows' edges from shimmering.
        const float TexelSize = 2 * Radius / Resolution;
        // A texel is 72 / 2048 = 0.03515625 units, so a coordinate of 1 moves back to 28 texels,
        // 0.984375.
        center -= right * (Vector3.Dot(center, right) % TexelSize) + up * (Vector3.Dot(center, up) % TexelSize);
        // Starts half the range back, which leaves 150 units on either side of the center.
        var position = center - forward * (DepthRange / 2);
        var pose = Matrix4x4.Create(new Vector4(right, 0), new(up, 0), new(forward, 0), new(position, 1));
        return new(new Lens(Orthographic: true, new(Radius), 0, DepthRange), pose);
    }
}
