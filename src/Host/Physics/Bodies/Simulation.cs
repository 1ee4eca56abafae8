using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Linxi.Host;

/// <summary>Moves the loose bodies in whole ticks of game time. With none of them in the scene it does nothing.</summary>
static class Simulation
{
    /// <summary>Never shorter, not in slow motion either: the solver would throw bodies apart.</summary>
    public const float Tick = 1 / 60f;

    static readonly List<RigidBody> bodies = [], loose = [];
    static World? world;
    static float owed;

    public static World World => world ??= NewWorld();

    public static DynamicTree? Tree => world?.DynamicTree;

    public static void Add(RigidBody body) => bodies.Add(body);

    public static void Remove(RigidBody body) => bodies.Remove(body);

    public static SolverBody AddFixed(Collider collider, IEnumerable<RigidBodyShape> shapes)
    {
        var body = World.CreateRigidBody();
        body.MotionType = MotionType.Static;
        body.Tag = collider;
        // A contact takes the greater friction of its two sides: the loose body decides.
        body.Friction = 0;
        body.AddShapes(shapes, MassInertiaUpdateMode.Preserve);
        return body;
    }

    public static void Remove(SolverBody body) => World.Remove(body);

    /// <summary>The collider behind a solver's body; of a loose body with several, the first.</summary>
    public static Collider? ColliderOf(SolverBody? body) => body?.Tag switch
    {
        Collider collider => collider,
        RigidBody { Parts: [var first, ..] } => first,
        _ => null,
    };

    public static void Advance(float seconds)
    {
        for (owed += seconds; owed > Tick * 0.999f; owed = Math.Max(0, owed - Tick))
            RunTick();
        foreach (var body in bodies)
            if (body.Prepare()) body.Show(owed);
        if (loose.Count > 0) ColliderGroup.PosesChanged();
    }

    static void RunTick()
    {
        loose.Clear();
        foreach (var body in bodies)
            if (body.Prepare()) loose.Add(body);
        Obstacles.PlaceAround(loose);
        if (loose.Count > 0)
        {
            foreach (var body in loose)
                body.BeforeTick();
            World.Step(Tick, multiThread: false);
            foreach (var body in loose)
            {
                body.AfterTick();
                body.Show(0);
            }
        }
        Contacts.Report(loose);
    }

    static World NewWorld()
    {
        var made = new World
        {
            Gravity = Physics.Gravity,
            SolveMode = SolveMode.Deterministic,
            BroadPhaseFilter = new LayerFilter(),
            NarrowPhaseFilter = new TriangleEdgeCollisionFilter(),
        };
        Engine.Stopped += made.Dispose;
        return made;
    }

    sealed class LayerFilter : IBroadPhaseFilter
    {
        public bool Filter(IDynamicTreeProxy a, IDynamicTreeProxy b) =>
            ColliderOf((a as RigidBodyShape)?.RigidBody) is { } first &&
            ColliderOf((b as RigidBodyShape)?.RigidBody) is { } second && first.Touches(second);
    }
}
