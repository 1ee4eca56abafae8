namespace Linxi.Host;

/// <summary>Runs work on another thread as a <see cref="Load"/>. A deterministic run does the work in place.</summary>
public static class Background
{
    public static Load<T> Run<T>(Func<T> work) where T : class
    {
        var task = Engine.Options.Deterministic ? null : Task.Run(work);
        return new Load<T>(() => Finish(task, work), () => task?.IsCompleted ?? true);
    }

    static T Finish<T>(Task<T>? task, Func<T> work)
    {
        try
        {
            return task == null ? work() : task.GetAwaiter().GetResult();
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            throw new LoadFailure(error.Message);
        }
    }
}
