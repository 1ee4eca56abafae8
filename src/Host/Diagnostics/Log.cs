namespace Linxi.Host;

public enum LogLevel { Info, Warning, Error }

public readonly record struct LogLine(LogLevel Level, string Text);

/// <summary>The game's log, for any thread. Warnings are recoverable; errors are bugs, and fail any test that logs one.</summary>
public static class Log
{
    const int Capacity = 1000;

    [ProcessWide] static readonly Lock access = new();
    static readonly Queue<LogLine> lines = new();
    static LogLine[]? recent;
    static LogFile? file;

    public static string FileName => LogFile.Name;

    /// <summary>Raised by one thread at a time, but not always by the game's.</summary>
    public static event Action<LogLine>? Written;

    /// <summary>The last thousand lines, as they stood when asked for.</summary>
    public static IReadOnlyCollection<LogLine> Recent
    {
        get
        {
            lock (access) return recent ??= [.. lines];
        }
    }

    public static void Info(string text) => Write(new(LogLevel.Info, text));

    public static void Warning(string text) => Write(new(LogLevel.Warning, text));

    public static void Error(string text) => Write(new(LogLevel.Error, text));

    /// <summary>Logs an exception that a hook, callback or message of a component has thrown.</summary>
    public static void Error(Component? where, Exception error) =>
        Error(where == null ? error.ToString() : $"{where}: {error}");

    internal static void OpenFile(string folder)
    {
        lock (access) file = new LogFile(folder);
    }

    internal static void CloseFile()
    {
        lock (access)
        {
            file?.Dispose();
            file = null;
        }
    }

    static void Write(LogLine line)
    {
        lock (access)
        {
            if (lines.Count == Capacity) lines.Dequeue();
            lines.Enqueue(line);
            recent = null;
            if (!Engine.Options.Headless && line.Level != LogLevel.Info) Console.Error.WriteLine($"{line.Level}: {line.Text}");
            file?.Write(line);
            Written?.Invoke(line);
        }
    }
}
