namespace Linxi.Game;

/// <summary>One value of a weapon as the arsenal shows it: a number and a bar.</summary>
/// <param name="HasRootScale">Whether the bar shows the square root, for a value that grows a lot.</param>
public sealed record GunStat(
    string Word, Func<GunAccessory, float> Of, float Most, bool LessIsBetter = false, bool HasRootScale = false)
{
    const int Decimals = 2, Large = 1000;

    public static readonly IReadOnlyList<GunStat> All =
    [
        new("stat_damage", gun => gun.dmg, 3000, HasRootScale: true),
        new("stat_rate", gun => gun.frate, 20),
        new("stat_stability", gun => gun.stable, 200),
        new("stat_zoom", gun => gun.zoom, 20),
        new("stat_clip", gun => gun.clipVolume, 100),
        new("stat_reload", gun => gun.reloadTime, 5, LessIsBetter: true),
    ];

    public float Fill(float value) => HasRootScale ? MathF.Sqrt(value / Most) : value / Most;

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
}
