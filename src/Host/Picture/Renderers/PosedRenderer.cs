namespace Linxi.Host;

/// <summary>A renderer that has a mesh, rigid or skinned.</summary>
public abstract class PosedRenderer : Renderer
{
    public Mesh? Mesh;

    /// <summary>Throws the sun's shadow, on machines that afford one.</summary>
    public bool CastsShadow = true;
}
