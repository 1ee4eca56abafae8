namespace Linxi.Host;

/// <summary>The preferences on the disk: at any moment there is a whole save, and only one game uses it.</summary>
sealed class SaveFile : IDisposable
{
    public const string Name = "preferences.sav";
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    readonly string current, lastGood, fresh;
    readonly FileStream claim;

    public SaveFile(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, OwnerOnly | UnixFileMode.UserExecute);
        current = Path.Combine(folder, Name);
        lastGood = current + ".bak";
        fresh = current + ".new";
        claim = Claim(current + ".lock");
    }

    public Dictionary<string, object> Read() => ReadOrSetAside(current) ?? ReadOrSetAside(lastGood) ?? [];

    public void Write(Dictionary<string, object> values)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        using (var stream = new FileStream(fresh, options))
        {
            stream.Write(SaveFormat.Encode(values));
            stream.Flush(flushToDisk: true);
        }
        if (File.Exists(current)) File.Replace(fresh, current, lastGood);
        else File.Move(fresh, current);
    }

    public void Dispose() => claim.Dispose();

    // The system lets go of the file when the process ends, however it ends.
    static FileStream Claim(string path)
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

    static Dictionary<string, object>? ReadOrSetAside(string path)
    {
        if (!File.Exists(path)) return null;
        if (SaveFormat.Decode(File.ReadAllBytes(path)) is { } values) return values;
        string aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.damaged{number}")
            .First(name => !File.Exists(name));
        File.Move(path, aside);
        Log.Warning($"A damaged save was set aside as {Path.GetFileName(aside)}");
        return null;
    }
}
