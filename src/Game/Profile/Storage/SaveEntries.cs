namespace Linxi.Game;

/// <summary>
/// Serializes the profile's fields to the preferences. Each block of the profile lists its entries once:
/// <see cref="Writer"/> saves the fields, and <see cref="Reader"/> loads them.
/// </summary>
internal readonly struct SaveEntries(bool isWriting)
{
    public static SaveEntries Writer => new(true);

    public static SaveEntries Reader => new(false);

    /// <summary>The key of an entry that is named after a weapon, an item, a map or a record.</summary>
    public static string Key(string name) => CommonTools.EncodeString(name);

    public static string ReadText(string key) => CommonTools.DecodeString(Preferences.Get(key, ""));

    public static void WriteText(string key, string text) => Preferences.Set(key, CommonTools.EncodeString(text));

    public void Text(string key, ref string value)
    {
        if (isWriting) WriteText(key, value);
        else value = ReadText(key);
    }

    public void Int(string key, ref int value, int missing = 0)
    {
        if (isWriting) WriteText(key, value.ToString());
        else value = CommonTools.ParseInt(ReadText(key), missing);
    }

    public void Flag(string key, ref bool value)
    {
        if (isWriting) WriteText(key, value ? "c" : "n");
        else value = ReadText(key) == "c";
    }

    /// <summary>Saves or loads a date. An invalid one leaves the field unchanged.</summary>
    public void Date(string key, ref DateTime value)
    {
        if (isWriting) WriteText(key, Clock.ToText(value));
        else if (Clock.TryParse(ReadText(key), out var date)) value = date;
    }

    /// <summary>
    /// Saves or loads an array of numbers. An invalid number loads as 0; those beyond the stored ones are unchanged.
    /// </summary>
    public void Ints(string key, int[] values)
    {
        if (isWriting)
        {
            WriteText(key, string.Join(',', values));
            return;
        }
        string[] fields = ReadText(key).Split(',');
        for (int i = 0; i < Math.Min(fields.Length, values.Length); i++)
            values[i] = CommonTools.ParseInt(fields[i]);
    }

    public void MaskedInt(string key, ref int value)
    {
        if (isWriting) Preferences.Set(key, CEncryptTool.EncodeObject(value));
        else value = CEncryptTool.DecodeInt(Preferences.Get(key, ""), 0);
    }

    public void MaskedText(string key, ref string value)
    {
        if (isWriting) Preferences.Set(key, CEncryptTool.EncodeString(value));
        else value = CEncryptTool.DecodeString(Preferences.Get(key, ""));
    }

    public void PlainInt(string key, ref int value)
    {
        if (isWriting) Preferences.Set(key, value);
        else value = Preferences.Get(key, 0);
    }

    /// <summary>Saves or loads a setting, which keeps its default if it was never saved.</summary>
    public void Setting(string key, ref bool value)
    {
        if (isWriting) Preferences.Set(key, value ? 1 : 0);
        else value = Preferences.Get(key, value ? 1 : 0) == 1;
    }

    /// <inheritdoc cref="Setting(string, ref bool)"/>
    public void Setting(string key, ref float value)
    {
        if (isWriting) Preferences.Set(key, value);
        else value = Preferences.Get(key, value);
    }

    /// <summary>
    /// Saves or loads a flag whose "no" looks different in every entry, so that it is not found by comparing saves.
    /// </summary>
    public void DisguisedFlag(string key, ref bool value, string yes, string noPrefix = "")
    {
        if (isWriting) Preferences.Set(key, value ? yes : noPrefix + Rng.Saving.Range(0, 1000));
        else value = Preferences.Get(key, "") == yes;
    }

    /// <summary>Saves or loads a date of the server's clock, as milliseconds since 1970.</summary>
    public void ServerDate(string key, ref DateTime value)
    {
        if (isWriting) Preferences.Set(key, ServerClock.ToMilliseconds(value).ToString());
        else value = ServerClock.FromMilliseconds(ServerClock.ParseMilliseconds(Preferences.Get(key, "")));
    }

    /// <summary>Saves or loads a list of mission numbers without duplicates.</summary>
    public void Ids(string key, ref List<int> ids)
    {
        if (isWriting)
        {
            Preferences.Set(key, string.Join(',', ids));
            return;
        }
        string[] fields = Preferences.Get(key, "").Split(',', StringSplitOptions.RemoveEmptyEntries);
        ids = [.. fields.Select(field => CommonTools.ParseInt(field)).Distinct()];
    }
}
