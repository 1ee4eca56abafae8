using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Linxi.Host;

/// <summary>
/// Drops a box on some ground in a world of its own on another thread. The JIT compiler has optimised the solver by the time
/// that the first level puts thousands of triangles into it, which would otherwise take three times as long.
/// </summary>
static class SolverWarmUp
{
    const int Side = 40, Ticks = 90;

    [ProcessWide] static Task? warmUp;

    public static void Begin() => warmUp ??= Task.Run(Run);

    static void Run()
    {
        using var world = new World { SolveMode = SolveMode.Deterministic, NarrowPhaseFilter = new FrontFaceFilter() };
        var triangles = new List<JTriangle>();
        for (int x = 0; x < Side; x++)
        {
            for (int z = 0; z < Side; z++)
            {
                JVector near = new(x, 0, z), right = new(x + 1, 0, z), left = new(x, 0, z + 1), far = new(x + 1, 0, z + 1);
                triangles.AddRange([new(near, left, far), new(near, far, right)]);
            }
        }
        var mesh = new TriangleMesh([.. triangles]);
        var ground = world.CreateRigidBody();
        ground.MotionType = MotionType.Static;
        ground.AddShapes(Enumerable.Range(0, triangles.Count).Select(i => new TriangleShape(mesh, i)), MassInertiaUpdateMode.Preserve);
        foreach (var shape in ground.Shapes)
            world.DynamicTree.DeactivateProxy(shape);

        var box = world.CreateRigidBody();
        box.AddShape(new BoxShape(1));
        box.Position = new(Side / 2, 1, Side / 2);
        for (int tick = 0; tick < Ticks; tick++)
            world.Step(Simulation.Tick, multiThread: false);
    }
}
