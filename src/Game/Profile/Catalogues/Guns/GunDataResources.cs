namespace Linxi.Game;

/// <summary>Reads the weapons' stat sheets and keeps one for each weapon.</summary>
public static class GunDataResources
{
    const int BaseLine = 1;
    const int FirstValueColumn = 2;

    static readonly GunAccessType[] PartsInSheetOrder =
    [
        GunAccessType.Stock, GunAccessType.Ammo, GunAccessType.Barrel,
        GunAccessType.Muzzle, GunAccessType.Scope, GunAccessType.Clip,
    ];

    static readonly Dictionary<string, GunLevels> dict = [];

    /// <summary>A weapon's stat sheet. Those that ship with the game are loaded on first use.</summary>
    public static GunLevels? GetGun(string name)
    {
        if (!dict.ContainsKey(name) && Assets.Get<TextAsset>(ProfileGunConfigs.AssetPath(name, "Data")) is { } shipped)
            ReadGunData(shipped);
        if (dict.TryGetValue(name, out var sheet)) return sheet;
        Log.Warning("No Gun Data: " + name);
        return null;
    }

    /// <summary>Parses a sheet and replaces an earlier one of the same weapon.</summary>
    public static GunLevels? ReadGunData(TextAsset text)
    {
        var table = new TextTable(text, '\t');
        if (table.Row(BaseLine) is not [var gunName, ..])
        {
            table.Report(BaseLine, "expected the weapon's name and base values");
            return null;
        }
        var sheet = new GunLevels(gunName, ReadLine(table, BaseLine));
        int partLines = GunLevels.MaxLevel * GunLevels.LEVEL_NUM;
        for (int i = 0; i < partLines; i++)
        {
            int line = BaseLine + 1 + i;
            if (line >= table.Count)
            {
                table.Report(line, "Gun Level Data have no 5 levels");
                break;
            }
            sheet.Set(1 + i / GunLevels.LEVEL_NUM, PartsInSheetOrder[i % GunLevels.LEVEL_NUM], ReadLine(table, line));
        }
        return dict[gunName] = sheet;
    }

    static GunAccessory ReadLine(TextTable table, int line)
    {
        int column = FirstValueColumn;
        float Next() => table.Number(line, column++);
        return new GunAccessory
        {
            dmg = Next(),
            frate = Next(),
            stable = Next(),
            zoom = Next(),
            clipVolume = Next(),
            reloadTime = Next(),
            maxBullet = Next(),
            upgradeCash = Next(),
            upgradeGold = Next(),
            upgradeTime = Next(),
            hitPower = Next(),
            orginalAccur = Next(),
        };
    }
}
