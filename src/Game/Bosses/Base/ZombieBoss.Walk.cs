namespace Linxi.Game;

// His agent finds the way. He turns by himself, and moves by a velocity that follows his clips.
public abstract partial class ZombieBoss
{
    protected const float TurnFraction = 0.05f;
    const float EyeHeight = 2, Braking = 8, RepathDistance = 2.5f;
    static readonly string[] groans = ["Zombie/wander_1", "Zombie/wander_2", "Zombie/wander_3"];

    bool isWalking;

    /// <summary>He takes longer steps as he grows.</summary>
    public float Scale => Owner.LocalScale.Y;

    public float VictimDistance => Vector3.Distance(Victim.Position, Owner.Position);

    /// <summary>How fast he moves now, for scale 1.</summary>
    internal float Pace => currentSpeed * (StrideCurve == null ? 1 : anim.GetFloat(StrideCurve));

    /// <summary>The speed at which his walking clip plays at its own pace.</summary>
    protected abstract float StrideSpeed { get; }

    /// <summary>The curve by which his walking clip moves him; null if it does so evenly.</summary>
    protected virtual string? StrideCurve => null;

    internal bool SeesVictim => HasClearLine(EyeHeight, Victim, EyeHeight);

    /// <summary>To be called in every step on the way. He has arrived within his usual distance, or where his way ends.</summary>
    internal bool WalkTo(Vector3 place, float speed)
    {
        agent.On = true;
        Surface = Vector3.UnitY;
        if (!isWalking || Vector3.Distance(place, agentDestination) > RepathDistance * Scale) SetAgentDestination(place);
        isWalking = true;
        SpeedUp(acc, speed);
        anim.Speed = Math.Max(currentSpeed / StrideSpeed, 1);
        Mutter();
        bool isThere = Vector3.Distance(place, Owner.Position) < slowdownDistance * Scale
            || agent is { IsOnSurface: true, HasPath: false };
        if (isThere) Stand();
        return isThere;
    }

    internal bool WalkToVictim(float speed) => WalkTo(Victim.Position, speed);

    internal void Stand()
    {
        if (!isWalking) return;
        isWalking = false;
        agent.Stopped = true;
        anim.Speed = 1;
    }

    internal void SpeedUp(float rate, float limit) => currentSpeed = Math.Min(currentSpeed + rate * Time.Delta, limit);

    internal void Brake(float rate = Braking) => currentSpeed = Math.Max(0, currentSpeed - rate * Time.Delta);

    internal void FaceVictim(float fraction = TurnFraction) => TurnTo(Victim.Position - Owner.Position, fraction);

    /// <summary>What is heard of him in each step on his way, beside what his clips call.</summary>
    internal virtual void Mutter() { }

    protected override void Groan() =>
        ZombieAudioManager.Play(Rng.Cosmetic.Pick(groans), ZombieAudioType.WALK, Owner, near: VoiceReach);

    protected override void Moved()
    {
        var direction = agent.DesiredVelocity.Flat;
        if (!isWalking || stunnedFor > 0 || direction == Vector3.Zero) return;
        agent.Velocity = direction.Normalized * (Scale * Pace);
        TurnBy(direction, TurnFraction);
    }
}
