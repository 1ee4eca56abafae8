namespace Linxi.Host;

/// <summary>Hands each draw of a list to the way of drawing that suits it: rigid, skinned or quads.</summary>
sealed class DrawPainter(GraphicsCard card, QuadPainter quads) : IDisposable
{
    readonly CrowdPainter crowd = new(card);

    public Lighting Lighting { get; } = new();

    /// <summary>How far the picture lies between the last two steps, from 0 to 1.</summary>
    public float Blend { get; set; } = 1;

    public void Draw(Span<Draw> draws, in View view)
    {
        for (int i = 0; i < draws.Length; i++)
        {
            if (draws[i].Renderer is QuadRenderer renderer)
            {
                renderer.FillBetweenSteps(quads.Batch, view, Blend);
                continue;
            }
            quads.Flush();
            if (draws[i].Renderer is SkinnedRenderer) crowd.DrawKind(draws[i..], Lighting, Blend);
            else if (draws[i].Renderer is MeshRenderer rigid) DrawRigid(rigid, draws[i]);
        }
        quads.Flush();
    }

    public void Dispose() => crowd.Dispose();

    void DrawRigid(MeshRenderer renderer, in Draw draw)
    {
        Span<Matrix4x4> pose = [default];
        renderer.WritePoseBetweenSteps(pose, Blend);
        var program = card.Use(draw.Material!);
        program.SetObject(pose[0], Atmosphere.Current.SurroundingsOf(draw.Bounds.Center));
        program.SetLights(Lighting.For(draw.Bounds));
        card.Draw(draw.Mesh!, draw.Part);
    }
}
