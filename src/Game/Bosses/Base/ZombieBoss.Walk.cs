namespace Linxi.Game;

// The agent finds the path. The boss turns by himself, and moves at a velocity that follows his clips.
public abstract partial class ZombieBoss
{
    protected const float TurnFraction = 0.05f;
    const float EyeHeight = 2, Braking = 8;
    static readonly string[] Groans = ["Zombie/wander_1", "Zombie/wander_2", "Zombie/wander_3"];

    bool isWalking;

    /// <summary>The boss's scale, which also lengthens his steps.</summary>
    public float Scale => Owner.LocalScale.Y;

    public float VictimDistance => Vector3.Distance(Victim.Position, Owner.Position);

    /// <summary>The current speed at scale 1.</summary>
    internal float Pace => currentSpeed * (StrideCurve == null ? 1 : anim.GetFloat(StrideCurve));

    /// <summary>The speed at which the walking clip plays at its normal rate.</summary>
    protected abstract float StrideSpeed { get; }

    /// <summary>The animation curve that modulates the walking speed; null if it is even.</summary>
    protected virtual string? StrideCurve => null;

    internal bool SeesVictim => HasClearLine(EyeHeight, Victim, EyeHeight);

    /// <summary>
    /// Walks towards a place. Must be called in every step. Returns true within the stopping distance, or where the path ends.
    /// </summary>
    internal bool WalkTo(Vector3 place, float speed)
    {
        agent.On = true;
        Surface = Vector3.UnitY;
        if (!isWalking || Vector3.Distance(place, agentDestination) > repathDistance * Scale) SetAgentDestination(place);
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

    /// <summary>Makes the sounds of each step of a walk, besides those of the animation events.</summary>
    internal virtual void Mutter() { }

    protected override void Groan() =>
        ZombieAudioManager.Play(Rng.Cosmetic.Pick(Groans), ZombieAudioType.WALK, Owner, near: VoiceReach);

    protected override void Moved()
    {
        var direction = agent.DesiredVelocity.Flat;
        if (!isWalking || stunnedFor > 0 || direction == Vector3.Zero) return;
        agent.Velocity = direction.Normalized * (Scale * Pace);
        TurnBy(direction, TurnFraction);
    }
}
