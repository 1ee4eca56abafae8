namespace Linxi.Game;

/// <summary>One line of a panel with a weapon's values: a number now, what it may become, and both in a bar.</summary>
public sealed class GunStatRow : Component
{
    public Label captionLabel, valueLabel;
    public MenuWeaponPropBar prop;

    /// <param name="change">Tells the second value, if it differs.</param>
    public void Show(GunStat stat, float from, float to, Func<float, float, string> change)
    {
        captionLabel.Word = stat.Word;
        valueLabel.Text = GunStat.Text(from) + (from == to ? "" : change(from, to));
        prop.TweenTo(stat.Fill(from), stat.Fill(to), stat.IsGain(from, to));
    }
}
