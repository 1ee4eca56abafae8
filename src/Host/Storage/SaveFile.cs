namespace Linxi.Host;

/// <summary>The preferences on the disk: written atomically, with a backup, and locked by one game at a time.</summary>
sealed class SaveFile : IDisposable
{
    public const string Name = "preferences.sav";
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    readonly string current, backup, temporary;
    readonly FileStream lockFile;

    public SaveFile(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, OwnerOnly | UnixFileMode.UserExecute);
        current = Path.Combine(folder, Name);
        backup = current + ".bak";
        temporary = current + ".new";
        lockFile = AcquireLock(current + ".lock");
    }

    public Dictionary<string, object> Read() => ReadOrQuarantine(current) ?? ReadOrQuarantine(backup) ?? [];

    public void Write(Dictionary<string, object> values)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        using (var stream = new FileStream(temporary, options))
        {
            stream.Write(SaveFormat.Encode(values));
            stream.Flush(flushToDisk: true);
        }
        if (File.Exists(current)) File.Replace(temporary, current, backup);
        else File.Move(temporary, current);
    }

    public void Dispose() => lockFile.Dispose();

    // The system releases the lock when the process ends, however it ends.
    static FileStream AcquireLock(string path)
    {
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (File.Exists(path))
        {
            throw new StartFailure("The game is already running with this save.");
        }
    }

    static Dictionary<string, object>? ReadOrQuarantine(string path)
    {
        if (!File.Exists(path)) return null;
        if (SaveFormat.Decode(File.ReadAllBytes(path)) is { } values) return values;
        string quarantined = Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.damaged{number}")
            .First(name => !File.Exists(name));
        File.Move(path, quarantined);
        Log.Warning($"A damaged save was set aside as {Path.GetFileName(quarantined)}");
        return null;
    }
}
