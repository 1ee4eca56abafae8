namespace Linxi.Game;

/// <summary>
/// Water that ripples where it is hit. The renderer on the same object gets the grid; heights and slopes go to the shader as
/// vertex colours.
/// </summary>
public sealed class Wave : Component, IValidatable
{
    /// <summary>Above this stiffness the simulation would gain energy in each step.</summary>
    const float MaxStiffness = 1600;

    const float Damping = 0.98f, BorderDamping = 0.5f, Kick = -1, Still = 1e-5f, ColliderHeight = 0.02f;

    public float left = -1, right = 1, top = 1, bottom = -1;

    /// <summary>The number of cells across and down.</summary>
    public int width = 1, height = 1;

    /// <summary>The stiffness: how hard neighbouring nodes pull on each other. Ripples cross √k cells per second.</summary>
    public float k = 400;
    public bool isEnergyLoss = true, isBorderStop = true;

    Mesh mesh = null!;
    float[] heights = [], speeds = [];
    double lastRandom = double.NegativeInfinity;
    bool isMoving;

    public CutLine line { get; private set; } = null!;

    string? IValidatable.ValidationError =>
        k is < 0 or > MaxStiffness ? $"k from 0 to {MaxStiffness}" : width < 1 || height < 1 ? "at least one cell" : null;

    GridMesh Grid => new(left, top, right, bottom, width, height);

    public float HeightAt(int column, int row) => heights[Grid.Node(column, row)];

    /// <summary>Makes the water ripple at a point that was hit. Points beside the water do nothing.</summary>
    public void AffectOnWorld(Vector3 point)
    {
        var local = Owner.ToLocal(point);
        float u = (local.X - left) / (right - left), v = (local.Z - top) / (bottom - top);
        if (u is >= 0 and <= 1 && v is >= 0 and <= 1) AffectPoints((int)(u * width), (int)(v * height), Kick);
    }

    /// <summary>Lets two drops fall at random places, at most once a second.</summary>
    public void random()
    {
        if (Time.Now - lastRandom <= 1) return;
        lastRandom = Time.Now;
        for (int i = 0; i < 2; i++)
            AffectPoints(Rng.Cosmetic.Range(0, width), Rng.Cosmetic.Range(0, height), Kick);
    }

    /// <summary>Sets the speed of a node, and half of it for its neighbours. The border never moves.</summary>
    public void AffectPoints(int x, int y, float dis)
    {
        if (width < 2 || height < 2) return;
        x = Math.Clamp(x, 1, width - 1);
        y = Math.Clamp(y, 1, height - 1);
        isMoving = true;
        speeds[Grid.Node(x, y)] = dis;
        foreach (var (column, row) in (ReadOnlySpan<(int, int)>)[(x - 1, y), (x + 1, y), (x, y - 1), (x, y + 1)])
            if (column > 0 && column < width && row > 0 && row < height) speeds[Grid.Node(column, row)] = dis / 2;
    }

    protected override void Created()
    {
        Owner.Require<MeshRenderer>().Mesh = mesh = Grid.CreateMesh();
        heights = new float[Grid.Nodes];
        speeds = new float[Grid.Nodes];
        line = new CutLine(left, top, right, bottom);
        if (Owner.Get<BoxCollider>() is not { } collider) return;
        collider.Center = new((left + right) / 2, 0, (top + bottom) / 2);
        collider.Size = new(Math.Abs(right - left), ColliderHeight, Math.Abs(top - bottom));
    }

    protected override void Step()
    {
        if (!isMoving || Time.Delta == 0) return;
        Accelerate(Time.Delta);
        isMoving = false;
        for (int i = 0; i < heights.Length; i++)
        {
            heights[i] += speeds[i] * Time.Delta;
            isMoving |= Math.Abs(heights[i]) > Still || Math.Abs(speeds[i]) > Still;
        }
        Show();
    }

    protected override void Destroyed() => mesh.Dispose();

    void Accelerate(float seconds)
    {
        int row = width + 1;
        for (int y = 1; y < height; y++)
        {
            for (int x = 1; x < width; x++)
            {
                int node = y * row + x;
                bool isOutermost = x == 1 || x == width - 1 || y == 1 || y == height - 1;
                if (isEnergyLoss) speeds[node] *= isBorderStop && isOutermost ? BorderDamping : Damping;
                float around = heights[node - 1] + heights[node + 1] + heights[node - row] + heights[node + row];
                speeds[node] += seconds * k * (around - 4 * heights[node]);
            }
        }
    }

    void Show()
    {
        var slope = Vector2.One / (2 * Grid.Cell);
        int row = width + 1;
        for (int y = 1; y < height; y++)
        {
            for (int x = 1; x < width; x++)
            {
                int node = y * row + x;
                mesh.Colors[node] = new(heights[node], (heights[node + 1] - heights[node - 1]) * slope.X,
                    (heights[node + row] - heights[node - row]) * slope.Y, 1);
            }
        }
        mesh.ColorsChanged();
    }
}
