using System.Text.Json;

namespace Linxi.Game;

/// <summary>A record that lies in the save as one JSON text.</summary>
internal static class StoredRecord
{
    /// <summary>Added to the name under which a text that no longer reads is kept.</summary>
    const string Damaged = "Damaged";

    public static void Save<T>(string name, T record) where T : class =>
        SaveEntries.WriteText(SaveEntries.Key(name), Json.Write(record));

    public static T? Read<T>(string name) where T : class
    {
        string text = SaveEntries.ReadText(SaveEntries.Key(name));
        try
        {
            return text.Length > 0 ? Json.Read<T>(text) : null;
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>The stored record, or a fresh one, saved at once. These records prove payments: none is thrown away.</summary>
    public static T ReadOrStart<T>(string name, Func<T> start) where T : class
    {
        if (Read<T>(name) is { } stored) return stored;
        string unreadable = SaveEntries.ReadText(SaveEntries.Key(name));
        if (unreadable.Length > 0) SetAside(name, unreadable);
        T fresh = start();
        Save(name, fresh);
        return fresh;
    }

    static void SetAside(string name, string text)
    {
        string spare = name + Damaged;
        for (int copy = 2; Preferences.Has(SaveEntries.Key(spare)); copy++)
            spare = name + Damaged + copy;
        SaveEntries.WriteText(SaveEntries.Key(spare), text);
        Log.Warning($"The saved record {name} cannot be read; its text is kept as {spare}");
    }
}
