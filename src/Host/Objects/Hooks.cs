namespace Linxi.Host;

enum Hook { Created, Enabled, Started, Step, Moved, LateStep, Disabled, Destroyed }

/// <summary>Calls the lifecycle hooks of all components once a step, in the order in which they were created.</summary>
static class Hooks
{
    static readonly List<Component> starting = [], stepping = [], lateStepping = [];
    static bool someEnded;

    public static void Register(Component component)
    {
        var info = ClassInfo.Of(component.GetType());
        if (info.Steps) stepping.Add(component);
        if (info.LateSteps) lateStepping.Add(component);
    }

    public static void AwaitStart(Component component) => starting.Add(component);

    public static void NoteEnded() => someEnded = true;

    public static void Start()
    {
        int due = starting.Count;
        for (int i = 0; i < due; i++)
            starting[i].Start();
        starting.RemoveRange(0, due);
    }

    public static void Step()
    {
        if (someEnded)
        {
            someEnded = false;
            stepping.RemoveAll(static component => component.IsDestroyed);
            lateStepping.RemoveAll(static component => component.IsDestroyed);
        }
        Call(stepping, Hook.Step);
    }

    public static void LateStep() => Call(lateStepping, Hook.LateStep);

    static void Call(List<Component> components, Hook hook)
    {
        for (int i = 0; i < components.Count; i++)
            components[i].Call(hook);
    }
}
