namespace Linxi.Game;

/// <summary>Bakes skinned and plain meshes together, and adds or removes one or all of them.</summary>
public sealed class TestSkinAndMeshRender : BakeTest
{
    public List<SceneObject> all;
    public SceneObject part;

    public void AddPart() => Change(add: [part]);

    public void DeletePart() => Change(delete: [part]);

    public void AddFull() => Change(add: [.. all]);

    public void DeleteFull() => Change(delete: [.. all]);

    protected override void Started() => AddFull();
}
