namespace Linxi.Game;

/// <summary>A weapon's power rating: 100 points for each doubling of its damage per second, and 1 for each part level.</summary>
internal static class GunScore
{
    const int PointsPerDoubling = 100;
    public const int BasePoints = 106, SniperBasePoints = -194;
    const int LauncherBonus = 200;
    const float VolleyFactor = 0.4f, SniperClipFactor = 20;

    public static int Of(string name, GunAccessory total, int[] levels)
    {
        var type = ProfileGunConfigs.GetGunType(name);
        var logic = ProfileGunConfigs.GetLogicType(name);
        bool isSniper = type == GunType.Sniper;
        float damageRate = isSniper ? SniperDamageRate(total)
            : logic == GunLogic.Shotgun2 ? ClipDamageRate(total) * VolleyFactor
            : type == GunType.Shotgun ? total.dmg / (1 / total.frate + total.reloadTime) * VolleyFactor
            : ClipDamageRate(total) / 10;
        if (!float.IsFinite(damageRate) || damageRate <= 0) return 0;
        int points = isSniper ? levels.Sum() - levels[(int)GunAccessType.Scope] + SniperBasePoints : levels.Sum() + BasePoints;
        return (int)MathF.Round(PointsPerDoubling * MathF.Log2(damageRate) + points) + (logic == GunLogic.Launcher ? LauncherBonus : 0);
    }

    /// <summary>The damage per second, in units of the rating, of a weapon without upgraded parts.</summary>
    public static float DamageRateOf(float score, int basePoints) => MathF.Pow(2, (score - basePoints) / PointsPerDoubling);

    static float SniperDamageRate(GunAccessory gun) =>
        gun.dmg / (1 / gun.frate + gun.reloadTime / (gun.clipVolume * SniperClipFactor)) / 10;

    static float ClipDamageRate(GunAccessory gun) => gun.dmg * gun.clipVolume / (gun.clipVolume / gun.frate + gun.reloadTime);
}
