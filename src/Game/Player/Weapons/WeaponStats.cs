namespace Linxi.Game;

/// <summary>A weapon's stats in the current mission. The defaults replace unusable values of its sheet.</summary>
public sealed record WeaponStats
{
    // Below this zoom there is no field of view.
    const float MinZoom = 0.39f;

    public float baseDmg { get; init; } = 1;

    /// <summary>Seconds from shot to shot.</summary>
    public float baseFrate { get; init; } = 0.35f;

    public float basePower { get; init; } = 0.5f;
    public float baseZoomRate { get; init; } = 1.1f;
    public float baseReloadTime { get; init; } = 2;
    public int maxBullet { get; init; } = 180;
    public int clipCapacity { get; init; } = 30;
    public float fireForce { get; init; } = 1;
    public float fireForceAimed => fireForce * 0.5f;
    public float accuracy { get; init; } = 1;

    /// <summary>The stats with the player's upgrades, or with all upgrades in a mission that teaches the weapon.</summary>
    public static WeaponStats Of(string weaponName, float damageDivisor)
    {
        int[] levels = GameStgLoader.missionName == CMissionName.WeaponLearn
            ? [.. Enumerable.Repeat(GunLevels.MaxLevel, GunLevels.LEVEL_NUM)]
            : ProfileGunData.GetGunData(weaponName).levels;
        var stats = new WeaponStats();
        if (GunDataResources.GetGun(weaponName)?.GetTotalAccessory(levels) is not { } sheet) return stats;

        bool Usable(string column, float value, float above)
        {
            if (value <= above) Log.Warning($"The stat sheet of {weaponName} needs a {column} above {above}, not {value}");
            return value > above;
        }

        float minZoom = ProfileGunConfigs.GetGunType(weaponName) == GunType.Sniper ? 1 : MinZoom;
        return new WeaponStats
        {
            baseDmg = sheet.dmg / damageDivisor,
            baseFrate = Usable("frate", sheet.frate, above: 0) ? 1 / sheet.frate : stats.baseFrate,
            fireForce = Usable("stable", sheet.stable, above: 0) ? 100 / sheet.stable : stats.fireForce,
            baseZoomRate = Usable("zoom", sheet.zoom, above: minZoom) ? sheet.zoom : stats.baseZoomRate,
            baseReloadTime = Usable("reloadTime", sheet.reloadTime, above: 0) ? sheet.reloadTime : stats.baseReloadTime,
            maxBullet = (int)sheet.maxBullet,
            clipCapacity = (int)sheet.clipVolume,
            basePower = sheet.hitPower,
            accuracy = sheet.orginalAccur,
        };
    }
}
