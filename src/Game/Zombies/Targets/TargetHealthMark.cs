namespace Linxi.Game;

/// <summary>A bar over a protected thing that shows what is left of it, and turns red as that runs out.</summary>
public sealed class TargetHealthMark : Component
{
    public ZombieTarget target;
    public Bar bar;
    public Color whole = Color.White, failing = Color.White;

    protected override void Step()
    {
        bar.Value = target.blood / target.maxBlood;
        bar.Fill?.Color = Color.Lerp(failing, whole, Math.Clamp(2 * bar.Value - 0.6f, 0, 1));
    }
}
