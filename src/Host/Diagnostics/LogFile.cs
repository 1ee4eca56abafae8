using System.Globalization;

namespace Linxi.Host;

/// <summary>
/// The log on the disk, beside the save. Lines that keep coming are counted instead of repeated. A full file becomes
/// "game.old.log", so that both together stay small and the latest lines are always there.
/// </summary>
sealed class LogFile : IDisposable
{
    public const string Name = "game.log", OldName = "game.old.log";
    public const int MaxLength = 500_000;
    const int MaxLineLength = 8000, RememberedLines = 16;

    readonly string folder;
    readonly List<(LogLine Line, int Repeats)> remembered = [];
    StreamWriter? writer;

    public LogFile(string folder)
    {
        this.folder = folder;
        Try(() =>
        {
            Open();
            Append($"--- {DateTime.UtcNow:yyyy-MM-dd} ---");
        });
    }

    public void Write(LogLine line) => Try(() =>
    {
        int known = remembered.FindIndex(entry => entry.Line == line);
        if (known >= 0)
        {
            remembered[known] = (line, remembered[known].Repeats + 1);
            return;
        }
        if (remembered.Count == RememberedLines) ForgetOldest();
        remembered.Add((line, 0));
        Append($"{line.Level}: {line.Text}");
    });

    public void Dispose() => Try(() =>
    {
        while (remembered.Count > 0) ForgetOldest();
        writer?.Dispose();
        writer = null;
    });

    void ForgetOldest()
    {
        var (line, repeats) = remembered[0];
        remembered.RemoveAt(0);
        if (repeats > 0) Append($"(repeated {repeats} times) {line.Text.Split('\n')[0]}");
    }

    void Append(string text)
    {
        if (writer is { BaseStream.Position: > MaxLength })
        {
            writer.Dispose();
            File.Move(Path.Combine(folder, Name), Path.Combine(folder, OldName), overwrite: true);
            Open();
        }
        string time = DateTime.UtcNow.ToString("HH:mm:ss", CultureInfo.InvariantCulture);
        writer?.WriteLine($"{time} {(text.Length > MaxLineLength ? text[..MaxLineLength] : text)}");
    }

    void Open() => writer = new StreamWriter(Path.Combine(folder, Name), append: true) { AutoFlush = true };

    // The game goes on without a log where the disk is full or cannot be written.
    void Try(Action write)
    {
        try
        {
            write();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ObjectDisposedException)
        {
            writer = null;
        }
    }
}
