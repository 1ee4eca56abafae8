namespace Linxi.Desktop;

/// <summary>The records of the game, on this machine only. A full file becomes "records.old.log".</summary>
sealed class RecordLog(string folder)
{
    const string Name = "records.log", OldName = "records.old.log";
    const int MaxLength = 1 << 20;

    readonly FileInfo file = new(Path.Combine(folder, Name));

    public void Add(string record)
    {
        try
        {
            file.Refresh();
            if (file.Exists && file.Length >= MaxLength) File.Move(file.FullName, Path.Combine(folder, OldName), overwrite: true);
            File.AppendAllText(file.FullName, $"{Clock.Utc:s}Z {record}\n");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // A full disk is told to the player by the save.
        }
    }
}
