namespace Linxi.Game;

/// <summary>A weapon's power as one figure: 100 points for each doubling of its damage over time, 1 for a part level.</summary>
internal static class GunScore
{
    const int LauncherBonus = 200;

    public static int Of(string name, GunAccessory total, int[] levels)
    {
        bool isSniper = name is "M21" or "MSR" or "AWP" or "M82A1" or "LeeEnfield";
        float rate = isSniper ? SniperRate(total) : Rate(name, total);
        if (!float.IsFinite(rate) || rate <= 0) return 0;
        int points = isSniper ? levels.Sum() - levels[(int)GunAccessType.Scope] - 194 : levels.Sum() + 106;
        return (int)MathF.Round(100 * MathF.Log2(rate) + points) + (name == "MGL-140" ? LauncherBonus : 0);
    }

    static float SniperRate(GunAccessory gun) => gun.dmg / (1 / gun.frate + gun.reloadTime / (gun.clipVolume * 20)) / 10;

    static float Rate(string name, GunAccessory gun) => name switch
    {
        "UTS15" or "Xm1014" or "SPAS12" or "FN" or "Xmas1300" or "KSG" => gun.dmg / (1 / gun.frate + gun.reloadTime) * 0.4f,
        "3Crown" or "Cakra" or "MadMax" => OverOneClip(gun) * 0.4f,
        _ => OverOneClip(gun) / 10,
    };

    static float OverOneClip(GunAccessory gun) => gun.dmg * gun.clipVolume / (gun.clipVolume / gun.frate + gun.reloadTime);
}
