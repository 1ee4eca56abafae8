namespace Linxi.Game;

/// <summary>Maps a pattern's faces and walls to the two frames that it marks on its texture.</summary>
sealed class TextureFrame
{
    // The corners of a frame are written in hundredths.
    const float Unit = 100;

    readonly Vector3 uvCenter, uvX, uvY, sideUvCenter, sideUvX, sideUvY, vertexCenter;
    readonly float xlength, zlength;

    public TextureFrame(ShatterPattern pattern)
    {
        Vector3 At(int corner) => pattern.editorUv[corner].position / Unit;
        Vector3 SideAt(int corner) => pattern.editorsideUv[corner].position / Unit;

        var bounds = Bounds.Around([.. pattern.editorBorderPoint.Select(point => point.position)]);
        vertexCenter = bounds.Min;
        xlength = bounds.Size.X > 0 ? bounds.Size.X : 1;
        zlength = bounds.Size.Z > 0 ? bounds.Size.Z : 1;
        uvCenter = At(0);
        uvX = At(1) - At(0) is var x && x != Vector3.Zero ? x : Vector3.UnitX;
        uvY = At(3) - At(0) is var y && y != Vector3.Zero ? y : Vector3.UnitZ;

        // The second corner lies through the thickness of a wall, the fourth along it.
        sideUvCenter = SideAt(0);
        sideUvY = SideAt(1) - SideAt(0);
        sideUvX = SideAt(3) - SideAt(0);
    }

    public Vector2 GetUv(Vector3 position)
    {
        var offset = position - vertexCenter;
        var uv = uvX * (offset.X / xlength) + uvY * (offset.Z / zlength) + uvCenter;
        return new(uv.X, uv.Z);
    }

    /// <param name="raw">Along the section and through the thickness, each from 0 to 1.</param>
    public Vector2 GetSideUV(Vector2 raw)
    {
        var uv = sideUvX * raw.X + sideUvY * raw.Y + sideUvCenter;
        return new(uv.X, uv.Z);
    }
}
