using System.Collections;

namespace Linxi.Host;

/// <summary>All running routines, in the order in which they were started.</summary>
static class Routines
{
    static readonly List<Routine> running = [];

    public static Routine Run(Component owner, IEnumerator body)
    {
        var routine = new Routine(owner, body);
        running.Add(routine);
        if (!routine.IsDone) routine.Resume();
        return routine;
    }

    public static void StopAll(Component owner)
    {
        foreach (var routine in running)
            if (routine.Owner == owner) routine.End();
    }

    public static void Step()
    {
        for (int i = 0; i < running.Count; i++)
            running[i].Step();
        running.RemoveAll(static routine => routine.IsDone);
    }
}
