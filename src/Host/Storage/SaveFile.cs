namespace Linxi.Host;

/// <summary>
/// The preferences on the disk: written atomically, with a backup, and locked by one game at a time. Where nothing can be
/// written, they can still be read.
/// </summary>
sealed class SaveFile : IDisposable
{
    public const string Name = "preferences.sav";
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    // Codes of Linux and macOS, then of Windows.
    static readonly int[] LockedCodes = [11, 35, 32], DiskFullCodes = [28, 122, 69, 112, 39];

    readonly string current, backup, temporary;
    readonly List<string> damaged = [];
    FileStream? lockFile;

    public SaveFile(string folder)
    {
        Folder = Path.GetFullPath(folder);
        current = Path.Combine(folder, Name);
        backup = current + ".bak";
        temporary = current + ".new";
        if (File.Exists(folder)) throw new IOException("it is a file.");
        try
        {
            Lock();
        }
        catch (IOException error) when (HasCode(error, LockedCodes))
        {
            throw new StartFailure("The game is already running with this save.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The save is not locked: {error.Message}");
        }
    }

    public string Folder { get; }

    /// <summary>Whether there was a save, but no part of it could be read.</summary>
    public bool IsLost { get; private set; }

    public static bool IsDiskFull(Exception error) => HasCode(error, DiskFullCodes);

    public Dictionary<string, object> Read()
    {
        var values = ReadIfSound(current) ?? ReadIfSound(backup);
        IsLost = values == null && damaged.Count > 0;
        return values ?? [];
    }

    public void Write(Dictionary<string, object> values)
    {
        Lock();
        SetDamagedAside();
        WriteNew(values);
        if (File.Exists(current)) File.Replace(temporary, current, backup);
        else File.Move(temporary, current);
    }

    /// <summary>Writes to another file beside the save, which stays.</summary>
    public void SetAside(Dictionary<string, object> values, string reason)
    {
        Lock();
        WriteNew(values);
        File.Move(temporary, FirstFree($"{current}.{reason}"));
    }

    public void Dispose() => lockFile?.Dispose();

    static bool HasCode(Exception error, int[] codes) => codes.Contains(error.HResult & 0xFFFF);

    static string FirstFree(string path) =>
        Enumerable.Range(1, int.MaxValue).Select(number => $"{path}{number}").First(name => !File.Exists(name));

    void WriteNew(Dictionary<string, object> values)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        using var stream = new FileStream(temporary, options);
        stream.Write(SaveFormat.Encode(values));
        stream.Flush(flushToDisk: true);
    }

    // The system releases the lock when the process ends, however it ends.
    void Lock()
    {
        if (lockFile != null) return;
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(Folder);
        else Directory.CreateDirectory(Folder, OwnerOnly | UnixFileMode.UserExecute);
        lockFile = new FileStream(current + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
    }

    Dictionary<string, object>? ReadIfSound(string path)
    {
        if (!File.Exists(path)) return null;
        var values = SaveFormat.Decode(File.ReadAllBytes(path));
        if (values == null) damaged.Add(path);
        return values;
    }

    // This waits for the first write: until then nothing threatens the files, and the disk may be read-only.
    void SetDamagedAside()
    {
        while (damaged.Count > 0)
        {
            string path = damaged[^1];
            string quarantined = FirstFree(path + ".damaged");
            File.Move(path, quarantined);
            damaged.RemoveAt(damaged.Count - 1);
            Log.Warning($"A damaged save was set aside as {Path.GetFileName(quarantined)}");
        }
    }
}
