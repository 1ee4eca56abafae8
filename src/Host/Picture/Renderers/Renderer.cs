namespace Linxi.Host;

/// <summary>Something that cameras draw while it is on and its object's layer is among theirs.</summary>
public abstract class Renderer : Component
{
    /// <summary>One for each part of the mesh; any further ones draw the whole of it once more.</summary>
    public List<Material> SharedMaterials = [];

    /// <summary>Among things that are seen through, a higher order is drawn later, whatever its distance.</summary>
    public int Order;

    readonly PoseHistory history = new();
    Material? own;
    int place;

    internal static List<Renderer> Running { get; } = [];

    /// <summary>The first material, which other renderers may use too.</summary>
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
    /// The first material as this renderer's own: reading it makes a copy once, and one that is set is taken as it is.
    /// </summary>
    public Material Material
    {
        get => own != null && own == SharedMaterial ? own : Material = new(SharedMaterial ?? QuadBatch.Alpha);
        set => SharedMaterial = own = value;
    }

    /// <summary>In the world.</summary>
    public abstract Box Bounds { get; }

    /// <summary>The number of matrices that put it into the world: one, or one for each bone.</summary>
    internal virtual int PoseLength => 1;

    /// <summary>Tells the list what there is to draw in this view.</summary>
    internal abstract void Submit(DrawList list);

    internal void RememberPose()
    {
        Span<Matrix4x4> pose = stackalloc Matrix4x4[PoseLength];
        WritePose(pose);
        history.Remember(pose);
    }

    internal void WritePoseBetweenSteps(Span<Matrix4x4> pose, float blend)
    {
        WritePose(pose);
        history.Blend(pose, blend);
    }

    private protected virtual void WritePose(Span<Matrix4x4> pose) => pose[0] = Owner.WorldMatrix;

    protected override void Enabled()
    {
        history.Forget();
        place = Running.Count;
        Running.Add(this);
    }

    protected override void Disabled()
    {
        Running[place] = Running[^1];
        Running[place].place = place;
        Running.RemoveAt(Running.Count - 1);
    }
}
