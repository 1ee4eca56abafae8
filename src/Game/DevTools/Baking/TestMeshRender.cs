namespace Linxi.Game;

/// <summary>Bakes plain meshes, and adds or removes a part and a whole tree of objects.</summary>
public sealed class TestMeshRender : BakeTest
{
    public SceneObject things, partObject, fullObject;

    public void AddPart() => Change(add: [partObject]);

    public void RemovePart() => Change(delete: [partObject]);

    public void AddFull() => Change(add: [fullObject], includeChildren: true);

    public void RemoveFull() => Change(delete: [fullObject], includeChildren: true);

    protected override void Started() => Change(add: [things], includeChildren: true);
}
