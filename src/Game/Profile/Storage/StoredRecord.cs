namespace Linxi.Game;

/// <summary>Saves records as JSON texts.</summary>
internal static class StoredRecord
{
    /// <summary>Suffix of the key under which an unreadable text is backed up.</summary>
    const string Damaged = "Damaged";

    public static void Save<T>(string name, T record) where T : class =>
        SaveEntries.WriteText(SaveEntries.Key(name), Json.Write(record));

    public static T? Read<T>(string name) where T : class =>
        Json.ReadOrNull<T>(SaveEntries.ReadText(SaveEntries.Key(name)));

    /// <summary>
    /// Reads the stored record, or starts a new one. These records prove payments, so an unreadable one is backed up.
    /// </summary>
    public static T ReadOrStart<T>(string name, Func<T> start) where T : class
    {
        if (Read<T>(name) is { } stored) return stored;
        T fresh = start();
        string unreadable = SaveEntries.ReadText(SaveEntries.Key(name));
        if (unreadable.Length > 0)
        {
            BackUp(name, unreadable);
            Save(name, fresh);
        }
        return fresh;
    }

    static void BackUp(string name, string text)
    {
        string backupName = name + Damaged;
        for (int copy = 2; Preferences.Has(SaveEntries.Key(backupName)); copy++)
            backupName = name + Damaged + copy;
        SaveEntries.WriteText(SaveEntries.Key(backupName), text);
        Log.Warning($"The saved record {name} cannot be read; its text is kept as {backupName}");
    }
}
