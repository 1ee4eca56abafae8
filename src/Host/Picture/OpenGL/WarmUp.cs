namespace Linxi.Host;

/// <summary>Brings what has been loaded to the graphics card a piece a frame, before its first sight would stall a fight.</summary>
sealed class WarmUp(GraphicsCard card)
{
    readonly Queue<Texture> textures = [];
    readonly Queue<(Material Material, Mesh Mesh)> looks = [];
    readonly RenderTarget scrap = new(1, 1);

    public void Add(Texture texture)
    {
        texture.DecodeAhead();
        textures.Enqueue(texture);
    }

    public void Add(Material material, Mesh mesh) => looks.Enqueue((material, mesh));

    public void Advance()
    {
        card.Gl.ActiveTexture(Silk.NET.OpenGL.TextureUnit.Texture0);
        while (textures.TryPeek(out var texture) && !texture.IsDecoding)
        {
            if (textures.Dequeue().Twin is not null) continue;
            card.Get(texture);
            return;
        }
        if (textures.Count > 0) return;
        int compiled = card.ProgramCount;
        while (card.ProgramCount == compiled && looks.TryDequeue(out var look))
        {
            // Drivers finish a program only when something is drawn with it.
            card.Get(scrap).BeginDrawing();
            card.Use(look.Material, skinned: look.Mesh.Weights.Length > 0);
            card.Get(look.Mesh).Draw(0, Math.Min(3, look.Mesh.Triangles.Length));
        }
    }
}
