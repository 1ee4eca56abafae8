namespace Linxi.Host;

enum Hook { Created, Enabled, Started, Step, Moved, LateStep, Disabled, Destroyed }

/// <summary>The components that want a call in each step, in the order in which they were created.</summary>
static class Hooks
{
    static readonly List<Component> Starting = [], Stepping = [], LateStepping = [];
    static bool someEnded;

    public static void Register(Component component)
    {
        var kind = ClassInfo.Of(component.GetType());
        if (kind.Steps) Stepping.Add(component);
        if (kind.LateSteps) LateStepping.Add(component);
    }

    public static void AwaitStart(Component component) => Starting.Add(component);

    public static void NoteEnded() => someEnded = true;

    public static void Start()
    {
        int due = Starting.Count;
        for (int i = 0; i < due; i++)
            Starting[i].Start();
        Starting.RemoveRange(0, due);
    }

    public static void Step()
    {
        if (someEnded)
        {
            someEnded = false;
            Stepping.RemoveAll(static component => component.IsDestroyed);
            LateStepping.RemoveAll(static component => component.IsDestroyed);
        }
        Call(Stepping, Hook.Step);
    }

    public static void LateStep() => Call(LateStepping, Hook.LateStep);

    static void Call(List<Component> components, Hook hook)
    {
        for (int i = 0; i < components.Count; i++)
            components[i].Call(hook);
    }
}
