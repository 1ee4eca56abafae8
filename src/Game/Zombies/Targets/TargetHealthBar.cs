namespace Linxi.Game;

/// <summary>The health bar over a <see cref="ZombieTarget"/>, which turns red as the health runs out.</summary>
public sealed class TargetHealthBar : Component
{
    public ZombieTarget target;
    public Bar bar;
    public Color fullColor = Color.White, lowColor = Color.White;

    protected override void Step()
    {
        bar.Value = target.blood / target.maxBlood;
        bar.Fill?.Color = Color.Lerp(lowColor, fullColor, Math.Clamp(2 * bar.Value - 0.6f, 0, 1));
    }
}
