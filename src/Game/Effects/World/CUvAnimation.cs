namespace Linxi.Game;

public enum CUVAnimationAxis { xy, yz, zx }

/// <summary>Moves the texture of its neighbour, a renderer: frame by frame through a sheet, or steadily along one axis.</summary>
public sealed class CUvAnimation : Component
{
    const string TexturePart = "_UvRect";

    /// <summary>Lays the texture over the mesh's extent on a plane, instead of by its own coordinates.</summary>
    public bool isUvByPosition;
    public CUVAnimationAxis axis;

    /// <summary>Scrolls instead of playing a sheet.</summary>
    public bool isUvMove;

    /// <summary>Scrolls along v instead of u. The frames of a sheet lie on their side.</summary>
    public bool isVertical;
    public int imageColumns = 1, imageRows = 1;

    /// <summary>Frames or lengths of the texture a second.</summary>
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

    /// <summary>Row by row, and from the last frame to the first.</summary>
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
        // What is flat along an axis lies at its beginning.
        var at = (point - bounds.Min) / Vector3.Max(bounds.Size, new(1e-6f));
        return axis switch
        {
            CUVAnimationAxis.xy => new(at.X, at.Y),
            CUVAnimationAxis.yz => new(at.Y, at.Z),
            _ => new(at.Z, at.X),
        };
    }
}
