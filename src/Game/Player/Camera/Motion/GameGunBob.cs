namespace Linxi.Game;

/// <summary>Weapon bob: a figure of eight whose speed and amplitude follow the hero's gait.</summary>
public sealed class GameGunBob : Component
{
    // The game time in seconds to which the bobbing speeds, in radians, refer.
    const float BobInterval = 0.02f;
    const float IdleAmount = 0.2f;
    const float MinWalkSpeed = 0.1f, MaxWalkSpeed = 5, MinRunSpeed = 6;

    public float idleBobbingSpeed = 0.1f, walkBobbingSpeed = 0.21f, runBobbingSpeed = 0.35f;
    public float bobbingAmount = 0.1f, WalkbobbingAmount = 0.1f, RunbobbingAmount = 0.1f;
    public float smooth = 1, WalkSmooth = 3, RunSmooth = 5;
    public NavAgent agent;

    (float Speed, float Amount, float Smooth) gait;
    Vector3 midpoint;
    float timer;
    float? walkSpeed;

    /// <summary>Overrides the hero's own speed for one step.</summary>
    public void LateUpdateBob(float speed) => walkSpeed = speed;

    protected override void Started() => midpoint = Owner.LocalPosition;

    protected override void Step()
    {
        gait = (walkSpeed ?? agent.Velocity.Length()) switch
        {
            < MinWalkSpeed => (idleBobbingSpeed, bobbingAmount * IdleAmount, smooth),
            <= MaxWalkSpeed => (walkBobbingSpeed, WalkbobbingAmount, WalkSmooth),
            > MinRunSpeed => (runBobbingSpeed, RunbobbingAmount, RunSmooth),
            _ => gait,
        };
        walkSpeed = null;
        var target = midpoint + new Vector3(MathF.Sin(timer), MathF.Sin(2 * timer), 0) * gait.Amount;
        timer = (timer + gait.Speed * Time.Delta / BobInterval) % MathF.Tau;
        Owner.LocalPosition = Vector3.Lerp(Owner.LocalPosition, target, Math.Min(1, Time.Delta * gait.Smooth));
    }
}
