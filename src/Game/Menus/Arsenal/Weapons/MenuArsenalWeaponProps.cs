namespace Linxi.Game;

/// <summary>A weapon's values as it is sold, and with every part fully upgraded.</summary>
public sealed class MenuArsenalWeaponProps : Component
{
    const float BarSeconds = 2;

    public Label powerLabel;
    public RowList list;

    public void SetProps(string weapon, GunLevels sheet)
    {
        powerLabel.Text =
            GunStat.Text(ProfileGunData.GetScore(weapon, GunLevels.Bare)) + Full(ProfileGunData.GetScore(weapon, GunLevels.Full));
        var (from, to) = (sheet.GetTotalAccessory(GunLevels.Bare)!, sheet.GetTotalAccessory(GunLevels.Full)!);
        list.Show<GunStatRow, GunStat>(GunStat.AllOf(weapon), (row, stat) =>
        {
            row.prop.duration = BarSeconds;
            row.Show(stat, stat.Of(from), stat.Of(to), static (_, value) => Full(value));
        });
    }

    static string Full(float value) => $"{StyleSheet.Tag("dim")} / {GunStat.Text(value)}";
}
