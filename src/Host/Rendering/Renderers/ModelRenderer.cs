namespace Linxi.Host;

/// <summary>A renderer of a mesh, rigid or skinned.</summary>
public abstract class ModelRenderer : Renderer
{
    public Mesh? Mesh;

    /// <summary>Whether the mesh is drawn into the sun's shadow map, at quality Fine.</summary>
    public bool CastsShadow = true;
}
