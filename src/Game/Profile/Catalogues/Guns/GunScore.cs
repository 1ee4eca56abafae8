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
        var type = ProfileGunConfigs.GetGunType(name);
        string logic = ProfileGunConfigs.GetLogicType(name);
        bool isSniper = type == GunType.Sniper;
        float damageRate = isSniper ? SniperDamageRate(total)
            : logic == "shotgun2" ? ClipDamageRate(total) * VolleyFactor
            : type == GunType.Shotgun ? total.dmg / (1 / total.frate + total.reloadTime) * VolleyFactor
            : ClipDamageRate(total) / 10;
        if (!float.IsFinite(damageRate) || damageRate <= 0) return 0;
        int points = isSniper ? levels.Sum() - levels[(int)GunAccessType.Scope] + SniperBasePoints : levels.Sum() + BasePoints;
        return (int)MathF.Round(PointsPerDoubling * MathF.Log2(damageRate) + points) + (logic == "launcher" ? LauncherBonus : 0);
    }

    static float SniperDamageRate(GunAccessory gun) =>
        gun.dmg / (1 / gun.frate + gun.reloadTime / (gun.clipVolume * SniperClipFactor)) / 10;

    static float ClipDamageRate(GunAccessory gun) => gun.dmg * gun.clipVolume / (gun.clipVolume / gun.frate + gun.reloadTime);
}
