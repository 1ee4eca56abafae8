/*
 * Appends log lines to a rolling file, but only counts repeats of the 16 lines it remembers. A
 * count reaches the disk when its line is pushed out or on Dispose, which therefore has to run.
 * Nothing here locks: Log calls it under its own lock.
 */
using System.Globalization;

namespace Linxi.Host;

/// <summary>The log on the disk, beside the save. Lines that keep coming are counted instead of repeated.</summary>
sealed class LogFile : IDisposable
{
    public const string Name = "game.log";
    public const int MaxLength = 500_000;
    const int MaxLineLength = 8000, RememberedLines = 16;

    readonly RollingFile file;
    readonly List<(LogLine Line, int Repeats)> remembered = [];

    public LogFile(string folder)
    {
        file = new(folder, Name, MaxLength);
        Append($"--- {DateTime.UtcNow:yyyy-MM-dd} ---");
    }

    public void Write(LogLine line)
    {
        int known = remembered.FindIndex(entry => entry.Line == line);
        if (known >= 0)
        {
            // The entry keeps its place, so repeats don't keep a line remembered: after 16 other
            // new lines it is written in full again.
            remembered[known] = (line, remembered[known].Repeats + 1);
            return;
        }
        if (remembered.Count == RememberedLines) ForgetOldest();
        remembered.Add((line, 0));
        Append($"{line.Level}: {line.Text}");
    }

    public void Dispose()
    {
        while (remembered.Count > 0) ForgetOldest();
    }

    void ForgetOldest()
    {
        var (line, repeats) = remembered[0];
        remembered.RemoveAt(0);
        // Five occurrences give "repeated 4 times", as the first was written at once.
        if (repeats > 0) Append($"(repeated {repeats} times) {line.Text.Split('\n')[0]}");
    }

    void Append(string text)
    {
        string time = DateTime.UtcNow.ToString("HH:mm:ss", CultureInfo.InvariantCulture);
        file.Append($"{time} {(text.Length > MaxLineLength ? text[..MaxLineLength] : text)}");
    }
}
