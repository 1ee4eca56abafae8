namespace Linxi.Host;

/// <summary>
/// A text file that only grows, such as a log. A full one becomes "NAME.old.log", so that both together stay small and the latest
/// lines are always there.
/// </summary>
public sealed class RollingFile(string folder, string name, int maxLength)
{
    readonly FileInfo file = new(Path.Combine(folder, name));

    /// <summary>Appends a line. If the disk is full or read-only, the line is lost and the game goes on.</summary>
    public void Append(string line)
    {
        try
        {
            file.Refresh();
            if (file.Exists && file.Length >= maxLength)
                File.Move(file.FullName, Path.ChangeExtension(file.FullName, ".old.log"), overwrite: true);
            File.AppendAllText(file.FullName, line + "\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The player learns of such a disk from the save, which fails too.
        }
    }
}
