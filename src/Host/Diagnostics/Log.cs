namespace Linxi.Host;

public enum LogLevel { Info, Warning, Error }

public readonly record struct LogLine(LogLevel Level, string Text);

/// <summary>The game's log. Warnings are recoverable; errors are bugs, and fail any test that logs one.</summary>
public static class Log
{
    const int Capacity = 1000;
    static readonly Queue<LogLine> lines = new();

    public static event Action<LogLine>? Written;

    public static IReadOnlyCollection<LogLine> Recent => lines;

    public static void Info(string text) => Write(new(LogLevel.Info, text));

    public static void Warning(string text) => Write(new(LogLevel.Warning, text));

    public static void Error(string text) => Write(new(LogLevel.Error, text));

    /// <summary>Reports what a hook, callback or message of that component threw.</summary>
    public static void Error(Component? where, Exception error) =>
        Error(where == null ? error.ToString() : $"{where}: {error}");

    static void Write(LogLine line)
    {
        if (lines.Count == Capacity) lines.Dequeue();
        lines.Enqueue(line);
        if (!Engine.Options.Headless && line.Level != LogLevel.Info) Console.Error.WriteLine($"{line.Level}: {line.Text}");
        Written?.Invoke(line);
    }
}
