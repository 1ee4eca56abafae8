/*
 * Reads the health of the target above it at each step and sets the bar's length, colour and text
 * from it; without a target it does nothing.
 */
namespace Linxi.Game;

/// <summary>The health mark over a <see cref="ZombieTarget"/>, which turns red as the health runs out.</summary>
public sealed class TargetHealthBar : Component
{
    public Bar bar;
    public Label? percent;
    public Color fullColor = Color.White, lowColor = Color.White;

    ZombieTarget? target;
    /// <summary>
    /// No percentage is negative, so the first one is always written.
    /// </summary>
    int shown = -1;

    protected override void Created() => target = Owner.GetAbove<ZombieTarget>();

    protected override void Step()
    {
        if (target == null) return;
        bar.Value = Math.Max(0, target.blood / target.maxBlood);
        // Full colour from 0.8 upwards, low colour from 0.3 down; 0.55 gives an even mix.
        var color = Color.Lerp(lowColor, fullColor, Math.Clamp(2 * bar.Value - 0.6f, 0, 1));
        bar.Fill?.Color = color;
        if (percent != null) ShowPercent((int)MathF.Ceiling(100 * bar.Value), color);
    }

    void ShowPercent(int value, Color color)
    {
        percent!.Color = color;
        if (value == shown) return;
        shown = value;
        percent.Text = $"{value}%";
    }
}
