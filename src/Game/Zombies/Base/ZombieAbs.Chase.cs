namespace Linxi.Game;

// The agent steers and rotates the body; root motion of the walking states moves it, blended by the parameter "Speed".
public abstract partial class ZombieAbs
{
    protected const float repathDistance = 2.5f;
    const float MinWalkSpeed = 1, MaxWalkSpeed = 2, MinRunSpeed = 4, MaxRunSpeed = 5;
    const float RunThreshold = 2.5f, WalkThreshold = 0.2f, ApproachSpeed = 1;
    const float WalkBraking = 3, MaxDeceleration = 14;
    const float MaxRageSpeed = 5;
    const float MaxFallHeight = 100;

    // Avoidance priorities: attackers hold their position, or the crowd behind would push them into the camera.
    const int AttackerPriority = 40, ChaserPriority = 50;

    bool isSlowDownThreatened;
    float? groanTimer;

    /// <summary>
    /// The object that the zombie chases and attacks: a <see cref="ZombieTarget"/> or the hero. When null, the zombie picks one.
    /// </summary>
    public SceneObject? target { get; set; }

    public Vector3 agentDestination { get; private set; }

    /// <summary>The zombie's maximum speed, in units per second.</summary>
    public float desireSpeed { get; protected set; }

    public float acc { get; protected set; }

    public float currentSpeed
    {
        get;
        protected set => anim.SetFloat("Speed", field = value);
    }

    public float DistanceToGoal => Vector3.Distance(Goal, Owner.Position);

    protected virtual Gait Gait => Gait.Walking;

    /// <summary>Runners turn along the desired velocity faster than their agent alone would turn them.</summary>
    protected virtual bool SteersIntoTurns => false;

    /// <summary>The cry that announces the zombie before its first attack; null for none.</summary>
    protected virtual string? ApproachCry => "born";

    /// <summary>The maximum speed in the current gait.</summary>
    protected virtual float TopSpeed => desireSpeed;

    protected SceneObject Victim => target.Alive() ?? Hero;
    protected Vector3 Goal => Victim.Get<ZombieTarget>()?.PointFor(Owner.Position) ?? Victim.Position;
    protected bool GoalHasMoved => target.Alive() == null || Vector3.Distance(Goal, agentDestination) > repathDistance;

    public void SetAgentDestination(Vector3 p) => agent.Destination = agentDestination = p;

    public void LureTo(SceneObject lure)
    {
        if (!CanBeLured) return;
        target = lure;
        WakeUp();
    }

    /// <summary>Finds a new path to the goal, after a lure has ended.</summary>
    public void ResetPath()
    {
        currentSpeed = 0;
        SetAgentDestination(Goal);
    }

    public virtual void CallToRage()
    {
        anim.Speed = 1;
        desireSpeed = Math.Min(MaxRageSpeed, 2 * desireSpeed);
        body.Tint(new Color(1, 0.5f, 0.5f));
    }

    protected virtual void ProcessMove()
    {
        if (!agent.On) return;
        anim.SetFloat("Hunting", 1);
        FollowGoal();
        float distance = DistanceToGoal;
        bool withinReach = distance <= attackDistance + Gait.ExtraReach;
        agent.Priority = withinReach ? AttackerPriority : ChaserPriority;
        if (withinReach)
        {
            agent.Stopped = true;
            currentSpeed = 0;
            Arrive();
        }
        else if (distance <= slowdownDistance)
            SlowDown();
        else
            Accelerate();
        FollowPath();
    }

    protected static float RandomRunSpeed() => Rng.Gameplay.Range(MinRunSpeed, MaxRunSpeed);

    /// <summary>
    /// Moves the zombie at its current speed, for clips without root motion. Must be called after the animation.
    /// </summary>
    protected void MoveForward(float factor) => Owner.Position += Owner.Forward * (currentSpeed * factor * Time.Delta);

    /// <summary>The height of the ground below the zombie.</summary>
    protected float GroundHeight =>
        (Physics.Raycast(Owner.Position, -Vector3.UnitY, MaxFallHeight, LayerMask.Of("Scene"))?.Point ?? Owner.Position).Y;

    protected virtual void Groan() => Speak("wander", ZombieAudioType.WALK);

    /// <summary>Chooses a goal if the zombie has none, and finds a new path when the goal has moved.</summary>
    protected void FollowGoal()
    {
        bool needsGoal = target.Alive() == null;
        if (needsGoal) target = (Gait.SeeksTargets ? ZombieTarget.Get(Owner)?.Owner : null) ?? Hero;
        if (needsGoal || GoalHasMoved || agent.Stopped) SetAgentDestination(Goal);
    }

    protected void Accelerate()
    {
        if (agent.IsOnSurface && !agent.HasPath)
            currentSpeed = 0; // The path ends here: it would only walk against the wall.
        else
            currentSpeed = Math.Min(currentSpeed + acc * Time.Delta, TopSpeed);
    }

    /// <summary>Eases off within the slowdown distance.</summary>
    protected virtual void SlowDown()
    {
        PlayApproachCry();
        currentSpeed += Time.Delta * currentSpeed switch
        {
            >= RunThreshold => (ApproachSpeed - currentSpeed) * Gait.Braking,
            > WalkThreshold => (ApproachSpeed - currentSpeed) * WalkBraking,
            _ => acc,
        };
    }

    protected void PlayApproachCry()
    {
        if (!isSlowDownThreatened && ApproachCry != null) Speak(ApproachCry, ZombieAudioType.APPROACH);
        isSlowDownThreatened = true;
    }

    // The animation follows what the agent can really walk, or a blocked zombie would walk on the spot.
    protected void LimitSpeedByAvoidance()
    {
        agent.Speed = TopSpeed * Gait.SpeedFactor;
        float unobstructedSpeed = Math.Max(agent.FreeSpeed / Gait.SpeedFactor, currentSpeed - MaxDeceleration * Time.Delta);
        currentSpeed = Math.Min(currentSpeed, unobstructedSpeed);
    }

    /// <summary>The part of each step that all walking states share.</summary>
    protected void FollowPath()
    {
        LimitSpeedByAvoidance();
        if (SteersIntoTurns) TurnTowards(agent.DesiredVelocity, rate: 2);
        UpdateGroans();
    }

    protected void UpdateGroans()
    {
        groanTimer = (groanTimer ?? Rng.Cosmetic.Range(0.5f, 3f)) - Time.Delta;
        if (groanTimer > 0) return;
        groanTimer = Rng.Cosmetic.Range(0.5f, Gait.MaxGroanInterval);
        Groan();
    }

    protected void TurnTowards(Vector3 direction, float rate) => TurnBy(direction, rate * Time.Delta);

    /// <summary>Turns towards a direction by a fraction of the angle.</summary>
    protected void TurnBy(Vector3 direction, float fraction)
    {
        if (direction.Flat != Vector3.Zero)
            Owner.Rotation = Quaternion.Slerp(Owner.Rotation, Quaternion.LookRotation(direction.Flat), Math.Min(fraction, 1));
    }

    /// <summary>The cosine of the angle to a point: 1 ahead, 0 at the side.</summary>
    protected float Facing(Vector3 point) => Vector3.Dot(Owner.Forward, (point - Owner.Position).Flat.Normalized);

    /// <summary>Whether no wall stands between a height above the zombie and a height above another object.</summary>
    protected bool HasClearLine(float height, SceneObject to, float toHeight)
    {
        Vector3 eye = Owner.Position + Vector3.UnitY * height, line = to.Position + Vector3.UnitY * toHeight - eye;
        return Physics.Raycast(eye, line.Normalized, line.Length(), LayerMask.Of("Scene")) == null;
    }
}
