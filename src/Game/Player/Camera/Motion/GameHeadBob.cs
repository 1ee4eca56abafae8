namespace Linxi.Game;

/// <summary>A spring in the hero's neck, which softens what steps, slopes and landings do to his view.</summary>
public sealed class GameHeadBob : Component
{
    const float VelocityShare = 0.2f, MaxPosition = 0.3f;
    const float SpringElastic = 1.1f, SpringDampen = 0.8f;
    const float SpringVelocityThreshold = 0.05f, SpringPositionThreshold = 0.05f;

    /// <summary>The movement of the head for one unit of the spring.</summary>
    public float jumpLandMove = 3;

    public NavAgent agent;

    Vector3 originalLocalPos;
    float springPos, springVelocity, prevVelocity;

    protected override void Started() => originalLocalPos = Owner.LocalPosition;

    protected override void Step()
    {
        if (Time.Stopped) return;
        float change = agent.Velocity.Y - prevVelocity;
        prevVelocity = agent.Velocity.Y;
        springVelocity = (springVelocity - VelocityShare * change - springPos * SpringElastic) * SpringDampen;
        springPos = Math.Clamp(springPos + springVelocity * Time.Delta, -MaxPosition, MaxPosition);
        if (Math.Abs(springVelocity) < SpringVelocityThreshold && Math.Abs(springPos) < SpringPositionThreshold)
            springVelocity = springPos = 0;
        Owner.LocalPosition = originalLocalPos + Vector3.UnitY * springPos * jumpLandMove;
    }
}
