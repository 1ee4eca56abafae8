namespace Linxi.Host;

/// <summary>
/// The preferences on the disk: written atomically, with a backup, and locked by one game at a time. Where nothing can be
/// written, they can still be read. Other programs may hold the files for a moment.
/// </summary>
sealed class SaveFile : IDisposable
{
    public const string Name = "preferences.sav";
    const int MillisecondsToWait = 50, AttemptsToOpen = 10;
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
            throw new StartFailure("The game is already running with this save.", "游戏已经在使用这份存档运行。");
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
        var values = ReadUnfinished() ?? ReadIfSound(current) ?? ReadIfSound(backup);
        IsLost = values == null && damaged.Count > 0;
        return values ?? [];
    }

    public void Write(Dictionary<string, object> values)
    {
        Lock();
        SetDamagedAside();
        WriteNew(values);
        ReplaceCurrent();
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

    /// <summary>Opens a file, and waits a little when another program has it open, such as a virus scanner.</summary>
    static T Open<T>(Func<T> open)
    {
        for (int attempt = 1; ; attempt++)
        {
            try
            {
                return open();
            }
            catch (IOException error) when (attempt < AttemptsToOpen && HasCode(error, LockedCodes))
            {
                Thread.Sleep(MillisecondsToWait);
            }
        }
    }

    void ReplaceCurrent()
    {
        if (File.Exists(current)) File.Replace(temporary, current, backup);
        else File.Move(temporary, current);
    }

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
        lockFile = Open(() => new FileStream(current + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
    }

    /// <summary>
    /// Reads the last write of a game that couldn't replace the save, and replaces it now: the next write begins the same file anew.
    /// </summary>
    Dictionary<string, object>? ReadUnfinished()
    {
        if (!File.Exists(temporary) || SaveFormat.Decode(Open(() => File.ReadAllBytes(temporary))) is not { } values) return null;
        try
        {
            ReplaceCurrent();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The save is still called {Path.GetFileName(temporary)}: {error.Message}");
        }
        return values;
    }

    Dictionary<string, object>? ReadIfSound(string path)
    {
        if (!File.Exists(path)) return null;
        var values = SaveFormat.Decode(Open(() => File.ReadAllBytes(path)));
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
