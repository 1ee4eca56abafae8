namespace Linxi.Game;

/// <summary>One value of a weapon in a panel: the number now, the number after a change, and both in a bar.</summary>
public sealed class GunStatRow : Component
{
    public Label captionLabel, valueLabel;
    public MenuWeaponPropBar prop;

    /// <param name="change">Formats the second value, if it differs.</param>
    public void Show(GunStat stat, float from, float to, Func<float, float, string> change)
    {
        captionLabel.Word = stat.Word;
        valueLabel.Text = GunStat.Text(from) + (from == to ? "" : change(from, to));
        prop.TweenTo(stat.Fill(from), stat.Fill(to), stat.IsGain(from, to));
    }
}
