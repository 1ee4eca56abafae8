namespace Linxi.Host;

/// <summary>Draws a sorted list: rigid meshes one by one, skinned meshes instanced, quads in batches.</summary>
sealed class DrawListRenderer(GraphicsDevice device, QuadBatcher quadBatcher) : IDisposable
{
    readonly SkinnedBatcher skinnedBatcher = new(device);

    public Lighting Lighting { get; } = new();

    /// <summary>The position of the frame between the last two fixed steps, from 0 to 1.</summary>
    public float Interpolation { get; set; } = 1;

    /// <summary>Chooses the items to draw of a covered level; null draws all.</summary>
    public Rehearsal? Rehearsal { get; set; }

    public void Draw(Span<DrawItem> items, in View view)
    {
        for (int i = 0; i < items.Length; i++)
        {
            if (Rehearsal?.Takes() == false) continue;
            if (items[i].Renderer is QuadRenderer quadRenderer)
            {
                quadRenderer.FillInterpolated(quadBatcher.Batch, view, Interpolation);
                continue;
            }
            quadBatcher.Flush();
            if (items[i].Renderer is SkinnedRenderer) skinnedBatcher.DrawInstances(items[i..], Lighting, Interpolation);
            else if (items[i].Renderer is MeshRenderer meshRenderer) DrawRigid(meshRenderer, items[i]);
        }
        quadBatcher.Flush();
    }

    public void Dispose() => skinnedBatcher.Dispose();

    void DrawRigid(MeshRenderer renderer, in DrawItem item)
    {
        Span<Matrix4x4> pose = [default];
        renderer.WriteInterpolatedPose(pose, Interpolation);
        var program = device.Use(item.Material!);
        program.SetTransform(pose[0], item.Mesh!.IsBaked ? default : Atmosphere.Current.AmbientAt(item.Bounds.Center));
        program.SetLights(Lighting.For(item.Bounds));
        device.Draw(item.Mesh, item.Part);
    }
}
