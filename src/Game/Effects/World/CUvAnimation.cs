namespace Linxi.Game;

public enum CUVAnimationAxis { xy, yz, zx }

/// <summary>
/// Animates the texture of the renderer on the same object: frame by frame through a sheet, or steadily along one axis.
/// </summary>
public sealed class CUvAnimation : Component
{
    const string TexturePart = "_UvRect";

    /// <summary>Whether the texture covers the mesh's extent on a plane, instead of following the mesh's UVs.</summary>
    public bool isUvByPosition;
    public CUVAnimationAxis axis;

    /// <summary>Whether the texture scrolls, instead of playing a sheet.</summary>
    public bool isUvMove;

    /// <summary>Whether the texture scrolls along v instead of u. For a sheet, whether its frames lie on their side.</summary>
    public bool isVertical;
    public int imageColumns = 1, imageRows = 1;

    /// <summary>Frames per second or, for scrolling, lengths of the texture per second.</summary>
    public float speed = 1;

    MeshRenderer filter = null!;
    Vector4 wholeTexture;
    float timeCount;

    public int currentX { get; private set; }
    public int currentY { get; private set; }

    int Columns => Math.Max(imageColumns, 1);
    int Rows => Math.Max(imageRows, 1);

    public void ChangeUV(int x, int y)
    {
        (currentX, currentY) = (x, y);
        Show(new((float)x / Columns, (float)y / Rows, 1f / Columns, 1f / Rows));
    }

    /// <summary>Shows the next frame, row by row, and the first one after the last.</summary>
    public void ChangeNext()
    {
        int next = (currentY * Columns + currentX + 1) % (Columns * Rows);
        ChangeUV(next % Columns, next / Columns);
    }

    protected override void Created()
    {
        filter = Owner.Require<MeshRenderer>();
        wholeTexture = filter.Material.GetVector(TexturePart);
        bool isSheetOnItsSide = isVertical && !isUvMove;
        if (filter.Mesh is { } mesh && (isUvByPosition || isSheetOnItsSide)) filter.Mesh = WithUvs(mesh, isSheetOnItsSide);
        if (!isUvMove) ChangeUV(0, 0);
    }

    protected override void Step()
    {
        timeCount += speed * Time.Delta;
        if (isUvMove)
        {
            timeCount %= 1;
            Show(wholeTexture + (isVertical ? new Vector4(0, timeCount, 0, 0) : new(timeCount, 0, 0, 0)));
        }
        else if (timeCount > 1)
        {
            timeCount = 0;
            ChangeNext();
        }
    }

    void Show(Vector4 part) => filter.Material.SetVector(TexturePart, part);

    Mesh WithUvs(Mesh mesh, bool swapped)
    {
        var uvs = isUvByPosition ? Array.ConvertAll(mesh.Positions, point => Projected(point, mesh.Bounds)) : mesh.Uvs;
        return new(mesh.Positions, mesh.Triangles)
        {
            Uvs = swapped ? Array.ConvertAll(uvs, uv => new Vector2(uv.Y, uv.X)) : uvs,
            Normals = mesh.Normals, Colors = mesh.Colors, Parts = mesh.Parts,
        };
    }

    Vector2 Projected(Vector3 point, Bounds bounds)
    {
        // A mesh that is flat along an axis gets 0 there.
        var at = (point - bounds.Min) / Vector3.Max(bounds.Size, new(1e-6f));
        return axis switch
        {
            CUVAnimationAxis.xy => new(at.X, at.Y),
            CUVAnimationAxis.yz => new(at.Y, at.Z),
            _ => new(at.Z, at.X),
        };
    }
}
