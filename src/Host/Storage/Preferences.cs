namespace Linxi.Host;

/// <summary>The player's stored values. All changes of one step reach the disk together, at its end.</summary>
public static class Preferences
{
    static Dictionary<string, object> values = [];
    static SaveFile? file;
    static bool changed;
    static long nextAttempt;

    public static int Count => values.Count;

    public static bool Has(string key) => values.ContainsKey(key);

    public static string Get(string key, string fallback) => values.GetValueOrDefault(key) as string ?? fallback;

    public static int Get(string key, int fallback) => values.GetValueOrDefault(key) as int? ?? fallback;

    public static float Get(string key, float fallback) => values.GetValueOrDefault(key) as float? ?? fallback;

    public static void Set(string key, string value) => Store(key, value);

    public static void Set(string key, int value) => Store(key, value);

    public static void Set(string key, float value) => Store(key, value);

    public static void Delete(string key) => changed |= values.Remove(key);

    /// <summary>Writes now. When the disk refuses, the changes are kept and tried again in a few seconds.</summary>
    public static void Flush()
    {
        if (!changed) return;
        try
        {
            file?.Write(values);
            changed = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            nextAttempt = Time.Steps + 5 * Time.StepsPerSecond;
            Log.Error($"The game could not be saved: {error.Message}");
        }
    }

    internal static void Open(string? folder)
    {
        if (folder == null) return;
        try
        {
            file = new SaveFile(folder);
            values = file.Read();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new StartFailure($"The save in \"{folder}\" cannot be opened: {error.Message}");
        }
    }

    internal static void FlushChanges()
    {
        if (Time.Steps >= nextAttempt) Flush();
    }

    internal static void Close()
    {
        Flush();
        file?.Dispose();
        file = null;
    }

    static void Store(string key, object value)
    {
        changed |= !value.Equals(values.GetValueOrDefault(key));
        values[key] = value;
    }
}
