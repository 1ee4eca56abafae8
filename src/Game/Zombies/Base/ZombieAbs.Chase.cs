namespace Linxi.Game;

// The agent steers and rotates the body; root motion of the walking states moves it, blended by the parameter "Speed".
public abstract partial class ZombieAbs
{
    const float repathDistance = 2.5f;
    const float MinWalkSpeed = 1, MaxWalkSpeed = 2, MinRunSpeed = 4, MaxRunSpeed = 5;
    const float RunThreshold = 2.5f, WalkThreshold = 0.2f, ApproachSpeed = 1;
    const float WalkBraking = 3, MaxDeceleration = 14;
    const float MaxRageSpeed = 5;

    // Avoidance priorities: attackers hold their position, or the crowd behind would push them into the camera.
    const int AttackerPriority = 40, ChaserPriority = 50;

    bool isSlowDownThreatened;
    float? groanTimer;

    /// <summary>What it chases and attacks: a <see cref="ZombieTarget"/> or the hero. When null it picks one.</summary>
    public SceneObject? target { get; set; }

    public Vector3 agentDestination { get; private set; }

    /// <summary>Its maximum speed, in units per second.</summary>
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

    SceneObject Victim => target.Alive() ?? Hero;
    Vector3 Goal => Victim.Get<ZombieTarget>()?.PointFor(Owner.Position) ?? Victim.Position;
    bool GoalHasMoved => target.Alive() == null || Vector3.Distance(Goal, agentDestination) > repathDistance;

    public void SetAgentDestination(Vector3 p) => agent.Destination = agentDestination = p;

    public void LureTo(SceneObject lure)
    {
        target = lure;
        WakeUp();
    }

    /// <summary>Repaths to its goal, after a lure has ended.</summary>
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
        bool needsGoal = target.Alive() == null;
        if (needsGoal) target = (Gait.SeeksTargets ? ZombieTarget.Get(Owner)?.Owner : null) ?? Hero;
        if (needsGoal || GoalHasMoved || agent.Stopped) SetAgentDestination(Goal);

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
        else if (agent.IsOnSurface && !agent.HasPath)
            currentSpeed = 0; // The path ends here: it would only walk against the wall.
        else
            currentSpeed = Math.Min(currentSpeed + acc * Time.Delta, desireSpeed);
        LimitSpeedByAvoidance();
        if (SteersIntoTurns) TurnTowards(agent.DesiredVelocity, rate: 2);
        UpdateGroans();
    }

    protected static float RandomRunSpeed() => Rng.Gameplay.Range(MinRunSpeed, MaxRunSpeed);

    /// <summary>To be called after the animation: crawling clips have no root motion.</summary>
    protected void CrawlForward() => Owner.Position += Owner.Forward * (currentSpeed * Gait.Crawling.SpeedFactor * Time.Delta);

    protected virtual void Groan() => Speak("wander", ZombieAudioType.WALK);

    void SlowDown()
    {
        PlayApproachCry();
        currentSpeed += Time.Delta * currentSpeed switch
        {
            >= RunThreshold => (ApproachSpeed - currentSpeed) * Gait.Braking,
            > WalkThreshold => (ApproachSpeed - currentSpeed) * WalkBraking,
            _ => acc,
        };
    }

    void PlayApproachCry()
    {
        if (!isSlowDownThreatened) Speak("born", ZombieAudioType.APPROACH);
        isSlowDownThreatened = true;
    }

    // The animation follows what the agent can really walk, or a blocked zombie would walk on the spot.
    void LimitSpeedByAvoidance()
    {
        agent.Speed = desireSpeed * Gait.SpeedFactor;
        float unobstructedSpeed = Math.Max(agent.FreeSpeed / Gait.SpeedFactor, currentSpeed - MaxDeceleration * Time.Delta);
        currentSpeed = Math.Min(currentSpeed, unobstructedSpeed);
    }

    void UpdateGroans()
    {
        groanTimer = (groanTimer ?? Rng.Cosmetic.Range(0.5f, 3f)) - Time.Delta;
        if (groanTimer > 0) return;
        groanTimer = Rng.Cosmetic.Range(0.5f, Gait.MaxGroanInterval);
        Groan();
    }

    void TurnTowards(Vector3 direction, float rate)
    {
        if (direction.Flat != Vector3.Zero)
            Owner.Rotation = Quaternion.Slerp(Owner.Rotation, Quaternion.LookRotation(direction.Flat), rate * Time.Delta);
    }
}
