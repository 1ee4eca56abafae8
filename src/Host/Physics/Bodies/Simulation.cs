using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Linxi.Host;

/// <summary>Steps the physics solver in fixed ticks of game time. Without dynamic bodies in the scene it does nothing.</summary>
static class Simulation
{
    /// <summary>The length of a tick. It is the same in slow motion: shorter ticks make the solver throw bodies apart.</summary>
    public const float Tick = 1 / 60f;

    static readonly List<RigidBody> bodies = [], dynamicBodies = [];
    static World? world;
    static float accumulator;

    public static World World => world ??= CreateWorld();

    public static DynamicTree? Tree => world?.DynamicTree;

    public static void Add(RigidBody body) => bodies.Add(body);

    public static void Remove(RigidBody body) => bodies.Remove(body);

    public static SolverBody AddStatic(Collider collider, IEnumerable<RigidBodyShape> shapes)
    {
        var body = World.CreateRigidBody();
        body.MotionType = MotionType.Static;
        body.Tag = collider;
        // A contact takes the greater friction of its two sides: the dynamic body decides.
        body.Friction = 0;
        body.AddShapes(shapes, MassInertiaUpdateMode.Preserve);
        return body;
    }

    public static void Remove(SolverBody body) => World.Remove(body);

    /// <summary>The collider of a solver body; the first one if it has several.</summary>
    public static Collider? ColliderOf(SolverBody? body) => body?.Tag switch
    {
        Collider collider => collider,
        RigidBody { Colliders: [var first, ..] } => first,
        _ => null,
    };

    public static void Advance(float seconds)
    {
        for (accumulator += seconds; accumulator > Tick * 0.999f; accumulator = Math.Max(0, accumulator - Tick))
            RunTick();
        foreach (var body in bodies)
            body.SyncWithSolver();
        // In a second loop, since moving a body's object carries along those of the bodies below it.
        foreach (var body in bodies)
            body.Extrapolate(accumulator);
        if (dynamicBodies.Count > 0) ColliderGroup.Invalidate();
    }

    static void RunTick()
    {
        dynamicBodies.Clear();
        foreach (var body in bodies)
            if (body.SyncWithSolver()) dynamicBodies.Add(body);
        CharacterJoint.UpdateAll();
        StaticProxies.UpdateAround(dynamicBodies);
        if (dynamicBodies.Count > 0)
        {
            LevelTriangles.AddAll();
            foreach (var body in dynamicBodies)
                body.BeforeTick();
            World.Step(Tick, multiThread: false);
            foreach (var body in dynamicBodies)
            {
                body.AfterTick();
                body.Extrapolate(0);
            }
        }
        Contacts.Report(dynamicBodies);
    }

    static World CreateWorld()
    {
        var created = new World
        {
            Gravity = Physics.Gravity,
            SolveMode = SolveMode.Deterministic,
            BroadPhaseFilter = new LayerFilter(),
            NarrowPhaseFilter = new FrontFaceFilter(),
        };
        Engine.Stopped += created.Dispose;
        return created;
    }

    sealed class LayerFilter : IBroadPhaseFilter
    {
        public bool Filter(IDynamicTreeProxy a, IDynamicTreeProxy b) =>
            a is RigidBodyShape { RigidBody: { } bodyA } && b is RigidBodyShape { RigidBody: { } bodyB } &&
            ColliderOf(bodyA) is { } first && ColliderOf(bodyB) is { } second &&
            first.CollidesWith(second) && !CharacterJoint.Joins(bodyA, bodyB);
    }
}
