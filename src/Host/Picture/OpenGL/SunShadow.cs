/*
 * Renders the depth of moving shadow casters from the sun into a square texture that shaders
 * compare against. Draw places an orthographic view of the sun ahead of the camera, swaps the
 * casters' materials for one that suits depth alone, and leaves the matrix for lookups in
 * WorldToShadow. It also leaves its own framebuffer, viewport and scene uniforms behind, so the
 * caller must set those again before drawing the camera's picture.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>The depth of what moves, as the sun sees it, where a camera looks. The scenery's shadows are baked.</summary>
sealed unsafe class SunShadow : IDisposable
{
    const int Size = 2048;
    /// <summary>
    /// Half the width of the square that gets shadows, 72 units across, and the depth of the box
    /// along the sun's rays.
    /// </summary>
    const float Radius = 36, Length = 300;
    const TextureTarget Flat = TextureTarget.Texture2D;

    readonly GL gl;
    readonly uint texture, framebuffer;
    readonly DrawList casters = new();
    readonly Material depthOnly = new(Shader.Find("shadow"));

    public SunShadow(GL gl)
    {
        this.gl = gl;
        (texture, framebuffer) = (gl.GenTexture(), gl.GenFramebuffer());
        gl.ActiveTexture(TextureUnit.Texture0 + (int)HostTexture.ShadowMap);
        gl.BindTexture(Flat, texture);
        gl.TexImage2D(Flat, 0, InternalFormat.DepthComponent24, Size, Size, 0, PixelFormat.DepthComponent, PixelType.Float, null);
        gl.TexParameter(Flat, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        // Sampling yields the outcome of a depth comparison instead of the depth, which linear
        // filtering can blend between neighbouring texels.
        gl.TexParameter(Flat, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, Flat, texture, 0);
        // There is no colour attachment, and without these two calls the framebuffer would count
        // as incomplete.
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        // Pushes the stored depth away from the sun, or surfaces would speckle themselves with
        // shadow. It takes effect only while Draw has the offset enabled.
        gl.PolygonOffset(2.5f, 4);
    }

    public Matrix4x4 WorldToShadow { get; private set; }

    public void Draw(in View camera, LayerMask layers, GraphicsCard card, SceneUniforms uniforms, DrawPainter painter)
    {
        // The centre lies 28.8 units ahead, so most of the square falls in front of the camera and
        // little is spent behind it.
        var sun = ViewOfSun(camera.Position + camera.Forward * (Radius * 0.8f));
        // Takes clip space from −1..1 to the 0..1 of texture coordinates and depth: −1 × 0.5 + 0.5
        // = 0. Vectors multiply from the left, so the scale comes before the shift.
        WorldToShadow = sun.WorldToClip * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(new(0.5f));
        casters.Collect(sun, layers, Size);
        foreach (ref var draw in casters.Solid)
        {
            bool casts = draw.Renderer is PosedRenderer { CastsShadow: true } && draw.Mesh!.LightMapUvs.Length == 0;
            // A blanked draw has no renderer and the painter passes over it, so the span needs no
            // compacting. Meshes with light map coordinates are left out.
            draw = casts ? draw with { Material = depthOnly } : default;
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.Viewport(0, 0, Size, Size);
        card.Clear(ClearBufferMask.DepthBufferBit);
        uniforms.Set(sun, upright: 1, default);
        gl.Enable(EnableCap.PolygonOffsetFill);
        painter.Draw(casters.Solid, sun);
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
        // With the sun nearly overhead the cross product with Y would shrink towards zero and give
        // no usable direction, so Z takes its place.
        var right = Vector3.Normalize(Vector3.Cross(MathF.Abs(forward.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY, forward));
        var up = Vector3.Cross(forward, right);

        // Moving by whole texels keeps the shadows' edges from crawling.
        const float texel = 2 * Radius / Size;
        // A texel is 72 / 2048, about 0.035 units. A centre at 0.1 along "right" drops the
        // remainder 0.0297 and lands on 0.0703, two whole texels.
        center -= right * (Vector3.Dot(center, right) % texel) + up * (Vector3.Dot(center, up) % texel);
        // The eye stands 150 units before the centre, so the depth range of 0 to 300 reaches
        // equally far to both sides of it.
        var pose = Matrix4x4.Create(new Vector4(right, 0), new(up, 0), new(forward, 0), new(center - forward * (Length / 2), 1));
        return new(new Lens(Orthographic: true, new(Radius), 0, Length), pose);
    }
}
