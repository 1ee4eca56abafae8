/*
 * Supplies the scenes of the physics and ground tests. A run must have loaded LayersFile before
 * Ground is called, because Ground looks up the Scene layer by name.
 */
namespace Linxi.Host.Tests;

/// <summary>Builds colliders and bodies for physics tests.</summary>
static class Yard
{
    public static readonly (string, string) LayersFile = ("Layers.xml", """
        <Layers>
          <Layer name="Scene" number="8"/>
          <Layer name="Ghost" number="9" passes="Scene"/>
        </Layers>
        """);

    /// <summary>Adds a square of two triangles, 200 wide, that faces up until it is turned.</summary>
    public static SceneObject Ground(Vector3 position = default, Vector3 angles = default)
    {
        var sheet = new SceneObject("ground") { Layer = Layers.Named("Scene"), Position = position, Euler = angles };
        // The order of the corners decides which side is solid: edges (0, 0, 200) and (200, 0,
        // 200) have a cross product that points up.
        Vector3[] corners = [new(-100, 0, -100), new(-100, 0, 100), new(100, 0, 100), new(100, 0, -100)];
        sheet.Add(new MeshCollider { Mesh = new Mesh(corners, [0, 1, 2, 0, 2, 3]) });
        return sheet;
    }

    /// <summary>
    /// The object is named after its collider's type, which listeners report, and the position is
    /// relative to the parent.
    /// </summary>
    public static SceneObject Put(Collider collider, Vector3 position, SceneObject? parent = null) =>
        new SceneObject(collider.GetType().Name, parent) { LocalPosition = position }.Add(collider).Owner;

    public static RigidBody Ball(Vector3 position, float radius = 0.5f) =>
        Put(new SphereCollider { Radius = radius }, position).Add<RigidBody>();
}
