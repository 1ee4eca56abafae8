namespace Linxi.Host;

/// <summary>The player's stored values. All changes of one step reach the disk together, at its end.</summary>
public static class Preferences
{
    /// <summary>
    /// The number of failures in a row, a tenth of a second apart, that make a problem. Virus scanners and backup programs hold a
    /// file for less.
    /// </summary>
    const int FailuresToTell = 6;

    static Dictionary<string, object> values = [];
    static SaveFile? file;
    static bool changed;
    static int failures;
    static long nextAttempt;

    /// <summary>
    /// The problems of which the game should tell the player. Each is queued once, until saving has worked again.
    /// </summary>
    public static Queue<SaveProblem> Problems { get; } = [];

    /// <summary>The folder of the save; empty when nothing is saved.</summary>
    public static string Folder => file?.Folder ?? "";

    public static string FileName => SaveFile.Name;

    /// <summary>Whether all values are on the disk.</summary>
    public static bool IsSaved => file != null && !changed;

    public static int Count => values.Count;

    public static bool Has(string key) => values.ContainsKey(key);

    public static string Get(string key, string fallback) => values.GetValueOrDefault(key) as string ?? fallback;

    public static int Get(string key, int fallback) => values.GetValueOrDefault(key) as int? ?? fallback;

    public static float Get(string key, float fallback) => values.GetValueOrDefault(key) as float? ?? fallback;

    public static void Set(string key, string value) => Store(key, value);

    public static void Set(string key, int value) => Store(key, value);

    public static void Set(string key, float value) => Store(key, value);

    public static void Delete(string key) => changed |= values.Remove(key);

    /// <summary>Writes the changes now. If that fails, they are kept and tried again.</summary>
    public static void Flush()
    {
        if (!changed) return;
        try
        {
            file?.Write(values);
            changed = false;
            failures = 0;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            failures++;
            nextAttempt = Time.Steps + (failures < FailuresToTell ? Time.StepsPerSecond / 10 : 5 * Time.StepsPerSecond);
            if (failures != FailuresToTell) return;
            Problems.Enqueue(SaveFile.IsDiskFull(error) ? SaveProblem.DiskFull : SaveProblem.NotWritable);
            Log.Warning($"The game cannot be saved: {error.Message}");
        }
    }

    /// <summary>Copies the current values to a file of their own, before they are replaced.</summary>
    /// <param name="reason">Part of the file's name.</param>
    /// <returns>False when the file cannot be written.</returns>
    public static bool SetAside(string reason)
    {
        try
        {
            file?.SetAside(values, reason);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The save cannot be copied: {error.Message}");
            return false;
        }
    }

    internal static void Open(string? folder)
    {
        if (folder == null) return;
        try
        {
            file = new SaveFile(folder);
            values = file.Read();
            if (file.IsLost) Problems.Enqueue(SaveProblem.Damaged);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new StartFailure($"The save in \"{folder}\" cannot be opened: {error.Message}", $"无法打开“{folder}”中的存档。");
        }
    }

    internal static void FlushChanges()
    {
        if (Time.Steps >= nextAttempt) Flush();
    }

    internal static void Close()
    {
        Flush();
        for (int attempt = 1; changed && attempt < FailuresToTell; attempt++)
        {
            Thread.Sleep(100);
            Flush();
        }
        file?.Dispose();
        file = null;
    }

    static void Store(string key, object value)
    {
        changed |= !value.Equals(values.GetValueOrDefault(key));
        values[key] = value;
    }
}
