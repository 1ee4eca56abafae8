using System.Text.Json;

namespace Linxi.Game;

/// <summary>The table of packages that are sold for money.</summary>
public static class PackageDatas
{
    public const int PK_MeiRiXianGou = 14, PK_WuQiDaShi = 15, PK_ChaoShen = 18;

    const string TablePath = "GameData/Configs/PackageConfigs";

    /// <summary>The range of rows with themed weapon packages, which are offered unasked.</summary>
    const int FirstTopPackage = 21, LastTopPackage = 25;

    static List<PackageData>? rows;

    public static IReadOnlyList<PackageData> alllist => rows ??= Read();

    /// <summary>The package of a running festival that the player hasn't bought yet.</summary>
    public static PackageData? festivalPackage => GetAvailablePackages().Find(
        row => row.dependOnFestival && PurchaseTimesData.INSTANCE.GetPackagePurchaseTimes(row.packageIndex) == 0);

    static List<PackageData> TopPackages =>
        GetAvailablePackages().FindAll(row => row.packageIndex is >= FirstTopPackage and <= LastTopPackage);

    /// <summary>The packages that can be bought now, in the order of the table.</summary>
    public static List<PackageData> GetAvailablePackages() =>
        [.. alllist.Where(row => StoreEntry.Package(row.packageIndex).CanBuy)];

    /// <summary>The available package that holds a weapon; null without one.</summary>
    public static PackageData? WithGun(string gun) => GetAvailablePackages().Find(row => row.Guns.Contains(gun));

    /// <summary>The map from which on a weapon is in a package; null if the player has reached it, or none sells the weapon.</summary>
    public static int? NextMapWith(string gun) => alllist
        .Where(row => row.Guns.Contains(gun) && row.dependedBlockIndex > ProfileStgData.currentBlock)
        .Where(row => StoreEntry.Package(row.packageIndex).IsListed)
        .Min(static row => (int?)row.dependedBlockIndex);

    /// <summary>The row of a random themed package that can be bought now, or -1.</summary>
    public static int RandomTopPackage() =>
        TopPackages is { Count: > 0 } top ? Rng.Gameplay.Pick(top).packageIndex : -1;

    static List<PackageData> Read()
    {
        if (JsonTable.Open(TablePath) is not { } table) return [];
        return [.. table.Rows(table.Root).Select((row, index) => Read(table, row, index))];
    }

    // The store and the save identify a package by its row, so an invalid one keeps its row and is hidden.
    static PackageData Read(JsonTable table, JsonElement row, int index)
    {
        var read = table.Read<PackageData>(row) ?? new() { isForceHide = true };
        read.packageIndex = index;
        read.name = $"package_{index}";
        read.descript = $"package_{index}_text";
        if (read.LogicString != "" && !SimpleLogic.Names(read.LogicString).ToHashSet().SetEquals(read.Conditions().Keys))
        {
            table.Report(row, $"\"{read.LogicString}\" doesn't go with the conditions of the package");
            read.isForceHide = true;
        }
        return read;
    }
}
