namespace Linxi.Game;

/// <summary>A weapon's power rating: 100 points for each doubling of its damage per second, and 1 for each part level.</summary>
internal static class GunScore
{
    const int PointsPerDoubling = 100;
    const int BasePoints = 106, SniperBasePoints = -194;
    const int LauncherBonus = 200;
    const float VolleyFactor = 0.4f, SniperClipFactor = 20;

    public static int Of(string name, GunAccessory total, int[] levels)
    {
        bool isSniper = name is "M21" or "MSR" or "AWP" or "M82A1" or "LeeEnfield";
        float damageRate = isSniper ? SniperDamageRate(total) : DamageRate(name, total);
        if (!float.IsFinite(damageRate) || damageRate <= 0) return 0;
        int points = isSniper ? levels.Sum() - levels[(int)GunAccessType.Scope] + SniperBasePoints : levels.Sum() + BasePoints;
        return (int)MathF.Round(PointsPerDoubling * MathF.Log2(damageRate) + points) + (name == "MGL-140" ? LauncherBonus : 0);
    }

    static float SniperDamageRate(GunAccessory gun) =>
        gun.dmg / (1 / gun.frate + gun.reloadTime / (gun.clipVolume * SniperClipFactor)) / 10;

    static float DamageRate(string name, GunAccessory gun) => name switch
    {
        "UTS15" or "Xm1014" or "SPAS12" or "FN" or "Xmas1300" or "KSG" =>
            gun.dmg / (1 / gun.frate + gun.reloadTime) * VolleyFactor,
        "3Crown" or "Cakra" or "MadMax" => ClipDamageRate(gun) * VolleyFactor,
        _ => ClipDamageRate(gun) / 10,
    };

    static float ClipDamageRate(GunAccessory gun) => gun.dmg * gun.clipVolume / (gun.clipVolume / gun.frate + gun.reloadTime);
}
