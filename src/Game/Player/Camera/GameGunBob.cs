namespace Linxi.Game;

/// <summary>Swings the weapon in a figure of eight, as far and as fast as the hero's gait asks.</summary>
public sealed class GameGunBob : Component
{
    // The speeds are radians in this much game time.
    const float Beat = 0.02f;

    public float idleBobbingSpeed = 0.1f, walkBobbingSpeed = 0.21f, runBobbingSpeed = 0.35f;
    public float bobbingAmount = 0.1f, WalkbobbingAmount = 0.1f, RunbobbingAmount = 0.1f;
    public float smooth = 1, WalkSmooth = 3, RunSmooth = 5;
    public NavAgent agent;

    (float Speed, float Amount, float Smooth) gait;
    Vector3 midpoint;
    float timer;

    protected override void Started() => midpoint = Owner.LocalPosition;

    protected override void Step()
    {
        gait = agent.Velocity.Length() switch
        {
            < 0.1f => (idleBobbingSpeed, bobbingAmount * 0.2f, smooth),
            <= 5 => (walkBobbingSpeed, WalkbobbingAmount, WalkSmooth),
            > 6 => (runBobbingSpeed, RunbobbingAmount, RunSmooth),
            _ => gait,
        };
        var target = midpoint + new Vector3(MathF.Sin(timer), MathF.Sin(2 * timer), 0) * gait.Amount;
        timer = (timer + gait.Speed * Time.Delta / Beat) % MathF.Tau;
        Owner.LocalPosition = Vector3.Lerp(Owner.LocalPosition, target, Math.Min(1, Time.Delta * gait.Smooth));
    }
}
