namespace Linxi.Game;

/// <summary>The weapon's values, and what the next level of the chosen part changes.</summary>
public sealed class MenuUpgradeProps : Component
{
    public Label powerLabel;
    public RowList list;

    public void SetProps(string gun, GunLevels sheet, GunPart? part)
    {
        int[] now = ProfileGunData.GetGunData(gun).levels, next = [.. now];
        if (part is { Next: not null } chosen) next[(int)chosen.Type]++;
        var (from, to) = (sheet.GetTotalAccessory(now)!, sheet.GetTotalAccessory(next)!);
        int power = ProfileGunData.GetScore(gun, now), gain = ProfileGunData.GetScore(gun, next) - power;
        powerLabel.Text = GunStat.Text(power) + (gain == 0 ? "" : $"{GunStat.Colour(gain > 0)} {gain:+0;-0}");
        list.Show<GunStatRow, GunStat>(GunStat.AllOf(gun), (row, stat) => row.Show(stat, stat.Of(from), stat.Of(to), stat.Difference));
    }
}
