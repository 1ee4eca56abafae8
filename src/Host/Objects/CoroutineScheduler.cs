using System.Collections;

namespace Linxi.Host;

/// <summary>Resumes the running coroutines once a step, in the order in which they were started.</summary>
static class CoroutineScheduler
{
    static readonly List<Coroutine> running = [];

    public static Coroutine Start(Component owner, IEnumerator body)
    {
        var coroutine = new Coroutine(owner, body);
        running.Add(coroutine);
        if (!coroutine.IsDone) coroutine.Resume();
        return coroutine;
    }

    public static void StopAll(Component owner)
    {
        foreach (var coroutine in running)
            if (coroutine.Owner == owner) coroutine.End();
    }

    public static void Step()
    {
        for (int i = 0; i < running.Count; i++)
            running[i].Step();
        running.RemoveAll(static coroutine => coroutine.IsDone);
    }
}
