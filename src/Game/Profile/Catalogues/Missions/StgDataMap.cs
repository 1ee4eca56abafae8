namespace Linxi.Game;

/// <summary>One map of the catalogue, with a list of missions for each kind.</summary>
public sealed class StgDataMap
{
    public string mapName = "";

    /// <summary>The bundles that the map's missions need, separated by commas.</summary>
    public string requiredBundleName = "";

    public readonly StgDataConfigures mainLine = new();
    public readonly StgDataConfigures moneyEasy = new();
    public readonly StgDataConfigures moneyHard = new();
    public readonly StgDataConfigures boss = new();
    public readonly StgDataConfigures weaponLearn = new();
    public readonly StgDataConfigures sniper = new();

    public StgDataConfigures? Get(CMissionName missionName) => missionName switch
    {
        CMissionName.MainLine => mainLine,
        CMissionName.MoneyEasy => moneyEasy,
        CMissionName.ACTIVITY => moneyHard,
        CMissionName.Boss => boss,
        CMissionName.WeaponLearn => weaponLearn,
        CMissionName.Sniper => sniper,
        _ => null,
    };
}

/// <summary>The missions of one kind on one map. A mission's position is its number, in saves too.</summary>
public sealed class StgDataConfigures
{
    public readonly List<StgDataConfigure> datas = [];

    /// <summary>The bundles that this kind needs instead of the map's; empty for those of the map.</summary>
    public string requiredBundleName = "";
}
