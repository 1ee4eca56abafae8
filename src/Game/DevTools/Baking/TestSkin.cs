namespace Linxi.Game;

/// <summary>Bakes skinned meshes, which go on moving.</summary>
public sealed class TestSkin : BakeTest
{
    public SceneObject bodies;

    protected override void Started() => Change(add: [bodies], includeChildren: true);
}
