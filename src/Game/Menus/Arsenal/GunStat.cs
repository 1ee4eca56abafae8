namespace Linxi.Game;

/// <summary>One value of a weapon as the arsenal shows it: a number and a bar.</summary>
/// <param name="Most">The value of a full bar. Without one, the bar grows with the logarithm, up to the strongest weapon.</param>
public sealed record GunStat(string Word, Func<GunAccessory, float> Of, float? Most = null, bool LessIsBetter = false)
{
    const int Decimals = 2, Large = 1000;

    static readonly IReadOnlyList<GunStat> usual = List("stat_reload"), ofShells = List("stat_reload_shell");

    float Highest => field > 0 ? field : field = ProfileGunConfigs.allArray.Where(LocalBundleConfigs.IsLocalBundle)
        .Select(GunDataResources.GetGun).OfType<GunLevels>().Max(sheet => Of(sheet.GetTotalAccessory(GunLevels.Full)!));

    /// <summary>The values of a weapon. Most shotguns are loaded shell by shell, and their reload time is that of one.</summary>
    public static IReadOnlyList<GunStat> AllOf(string gun) =>
        ProfileGunConfigs.GetGunType(gun) == GunType.Shotgun && ProfileGunConfigs.GetLogicType(gun) == GunLogic.Usual
            ? ofShells
            : usual;

    public float Fill(float value) => value / Most ?? MathF.Log(Math.Max(value, 1)) / MathF.Log(Highest);

    /// <summary>Rounds to two decimals, and large values to whole numbers.</summary>
    public static string Text(float value) => value < Large ? $"{MathF.Round(value, Decimals)}" : $"{value:N0}";

    public bool IsGain(float from, float to) => to > from != LessIsBetter;

    /// <summary>The change as text, such as " +0.3", after the colour tag of a gain or a loss.</summary>
    public string Difference(float from, float to)
    {
        string tenths = $"{Math.Abs(to - from):0.0}";
        string amount = tenths == "0.0" ? $"{Math.Abs(to - from):0.00}" : tenths;
        return $"{Colour(IsGain(from, to))} {(to > from ? "+" : "-")}{amount}";
    }

    public static string Colour(bool isGain) => StyleSheet.Tag(isGain ? "good" : "danger");

    static IReadOnlyList<GunStat> List(string reload) =>
    [
        new("stat_damage", gun => gun.dmg),
        new("stat_rate", gun => gun.frate, 20),
        new("stat_stability", gun => gun.stable, 200),
        new("stat_zoom", gun => gun.zoom, 20),
        new("stat_clip", gun => gun.clipVolume, 100),
        new(reload, gun => gun.reloadTime, 5, LessIsBetter: true),
    ];
}
