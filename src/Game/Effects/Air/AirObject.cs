namespace Linxi.Game;

/// <summary>Something that bends the air. It drives the shader of its renderer by the vector "_Control".</summary>
public abstract class AirObject : Component
{
    protected const float MinDuration = 0.01f;

    public MeshRenderer meshRender;

    protected void Write(Vector4 control) => meshRender.Material.SetVector("_Control", control);
}
