namespace Linxi.Host;

/// <summary>Something that cameras draw while it is on, if their layer mask has its object's layer.</summary>
public abstract class Renderer : Component
{
    /// <summary>The materials, one for each part of the mesh. Each extra one draws the whole mesh again.</summary>
    public List<Material> SharedMaterials = [];

    /// <summary>The sorting order of transparent renderers. A higher one is drawn later, whatever its distance.</summary>
    public int Order;

    readonly PoseInterpolator interpolator = new();
    Material? instance;
    int index;

    internal static List<Renderer> Running { get; } = [];

    /// <summary>The first material, which may be shared with other renderers.</summary>
    [Setting]
    public Material? SharedMaterial
    {
        get => SharedMaterials.Count > 0 ? SharedMaterials[0] : null;
        set
        {
            if (value == null) SharedMaterials.Clear();
            else if (SharedMaterials.Count == 0) SharedMaterials.Add(value);
            else SharedMaterials[0] = value;
        }
    }

    /// <summary>
    /// The first material as an instance of this renderer's own. Reading it copies the shared one, once.
    /// </summary>
    public Material Material
    {
        get => instance != null && instance == SharedMaterial ? instance : Material = new(SharedMaterial ?? QuadBatch.Alpha);
        set => SharedMaterial = instance = value;
    }

    /// <summary>The bounds in world space.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The number of model matrices: one, or one for each bone.</summary>
    internal virtual int PoseLength => 1;

    /// <summary>Culls the renderer, and adds what is visible to the list.</summary>
    internal abstract void Submit(DrawList list);

    internal void RecordPose()
    {
        Span<Matrix4x4> pose = stackalloc Matrix4x4[PoseLength];
        WritePose(pose);
        interpolator.Record(pose);
    }

    internal void WriteInterpolatedPose(Span<Matrix4x4> pose, float interpolation)
    {
        WritePose(pose);
        interpolator.Interpolate(pose, interpolation);
    }

    private protected virtual void WritePose(Span<Matrix4x4> pose) => pose[0] = Owner.WorldMatrix;

    protected override void Enabled()
    {
        interpolator.Reset();
        index = Running.Count;
        Running.Add(this);
    }

    protected override void Disabled()
    {
        Running[index] = Running[^1];
        Running[index].index = index;
        Running.RemoveAt(Running.Count - 1);
    }
}
