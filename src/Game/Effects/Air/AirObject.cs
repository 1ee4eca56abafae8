namespace Linxi.Game;

/// <summary>Base of the objects that distort the air. They drive the shader of their renderer by the vector "_Control".</summary>
public abstract class AirObject : Component
{
    protected const float MinDuration = 0.01f;

    public MeshRenderer meshRender;

    protected void Write(Vector4 control) => meshRender.Material.SetVector("_Control", control);
}
