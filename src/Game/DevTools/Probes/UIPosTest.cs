namespace Linxi.Game;

/// <summary>Keeps a widget over its object's position on the screen.</summary>
public sealed class UIPosTest : Component
{
    public SceneObject node;
    public Camera eye;

    protected override void LateStep() => node.LocalPosition = new Vector3(UICamera.Project(eye, Owner.Position), 0);
}
