namespace Linxi.Host;

/// <summary>A renderer whose mesh is put into the world by matrices: one for a rigid thing, one for each bone of a body.</summary>
public abstract class PosedRenderer : Renderer
{
    public Mesh? Mesh;

    /// <summary>Throws the sun's shadow, on machines that afford one.</summary>
    public bool CastsShadow = true;

    readonly PoseHistory history = new();

    internal abstract int PoseLength { get; }

    internal override void RememberPose()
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

    private protected abstract void WritePose(Span<Matrix4x4> pose);

    protected override void Enabled()
    {
        base.Enabled();
        history.Forget();
    }
}
