namespace Linxi.Game;

/// <summary>The version of each bundle: lines of "name,number".</summary>
public static class ProfileBundleConfigs
{
    const string TablePath = "GameData/Configs/BundleConfigs";

    static Dictionary<string, int>? versions;

    /// <summary>The version of a bundle, whose name may be in any case; 0 when the table lacks it.</summary>
    public static int GetVersion(string name) => (versions ??= Read()).GetValueOrDefault(name);

    static Dictionary<string, int> Read()
    {
        Dictionary<string, int> read = [];
        var table = TextTable.Open(TablePath, ',');
        for (int line = 0; line < table?.Count; line++)
        {
            if (table.Row(line) is [var name, _]) read[name.ToLowerInvariant()] = (int)table.Number(line, 1);
            else if (table.Row(line).Length > 0) table.Report(line, "expected a bundle's name and its version");
        }
        return read;
    }
}
