namespace Linxi.Game;

// The agent finds the way and turns the body; the machine's walking states carry it at the parameter "Speed".
public abstract partial class ZombieAbs
{
    const float repathDistance = 2.5f;
    const float RunningSpeed = 2.5f, StandingSpeed = 0.2f, StrikingSpeed = 1;
    const float Settling = 3, HardestBraking = 14;
    const float TopRageSpeed = 5;

    // Those who strike hold their ground, or the throng behind would press them into the hero's face.
    const int StrikerPriority = 40, ChaserPriority = 50;

    bool isSlowDownThreatened;
    float? untilGroan;

    /// <summary>What it walks to and strikes: a <see cref="ZombieTarget"/> or the hero. Without one it picks one.</summary>
    public SceneObject? target { get; set; }

    public Vector3 agentDestination { get; private set; }

    /// <summary>Its top speed, in units a second.</summary>
    public float desireSpeed { get; protected set; }

    public float acc { get; protected set; }

    public float currentSpeed
    {
        get;
        protected set => anim.SetFloat("Speed", field = value);
    }

    public float DistanceToGoal => Vector3.Distance(Goal, Owner.Position);

    protected virtual Gait Gait => Gait.Walking;

    /// <summary>Runners turn towards their path on top of what the agent turns them.</summary>
    protected virtual bool LeansIntoBends => false;

    Vector3 Goal => target.Alive()?.Get<ZombieTarget>()?.PointFor(Owner.Position) ?? (target.Alive() ?? Hero).Position;
    bool GoalHasMoved => Vector3.Distance(Goal, agentDestination) > repathDistance;

    public void SetAgentDestination(Vector3 p) => agent.Destination = agentDestination = p;

    public void LureTo(SceneObject lure)
    {
        target = lure;
        WakeUp();
    }

    /// <summary>Sets off anew towards its goal, after something has lured it away.</summary>
    public void ResetPath()
    {
        currentSpeed = 0;
        SetAgentDestination(Goal);
    }

    public virtual void CallToRage()
    {
        anim.Speed = 1;
        desireSpeed = Math.Min(TopRageSpeed, 2 * desireSpeed);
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
        agent.Priority = withinReach ? StrikerPriority : ChaserPriority;
        if (withinReach)
        {
            agent.Stopped = true;
            currentSpeed = 0;
            Arrive();
        }
        else if (distance <= slowdownDistance)
            CloseIn();
        else if (agent.IsOnSurface && !agent.HasPath)
            currentSpeed = 0; // As near as the ground allows: it would only tread against the wall.
        else
            currentSpeed = Math.Min(currentSpeed + acc * Time.Delta, desireSpeed);
        KeepClearOfOthers();
        if (LeansIntoBends) TurnTowards(agent.DesiredVelocity, rate: 2);
        GroanNowAndThen();
    }

    protected static float RunningPace() => Rng.Play.Range(4f, 5f);

    /// <summary>For the hook after the animation: crawling states don't carry the body themselves.</summary>
    protected void CrawlForward() => Owner.Position += Owner.Forward * (currentSpeed * Gait.Crawling.Pace * Time.Delta);

    protected virtual void Groan() => Speak("wander", ZombieAudioType.WALK);

    void CloseIn()
    {
        Threaten();
        currentSpeed += Time.Delta * currentSpeed switch
        {
            >= RunningSpeed => (StrikingSpeed - currentSpeed) * Gait.Braking,
            > StandingSpeed => (StrikingSpeed - currentSpeed) * Settling,
            _ => acc,
        };
    }

    void Threaten()
    {
        if (!isSlowDownThreatened) Speak("born", ZombieAudioType.APPROACH);
        isSlowDownThreatened = true;
    }

    // Who can't get past waits its turn, or its feet would tread on the spot.
    void KeepClearOfOthers()
    {
        agent.Speed = desireSpeed * Gait.Pace;
        currentSpeed = Math.Min(currentSpeed, Math.Max(agent.FreeSpeed / Gait.Pace, currentSpeed - HardestBraking * Time.Delta));
    }

    void GroanNowAndThen()
    {
        untilGroan = (untilGroan ?? Rng.Looks.Range(0.5f, 3f)) - Time.Delta;
        if (untilGroan > 0) return;
        untilGroan = Rng.Looks.Range(0.5f, Gait.LongestSilence);
        Groan();
    }

    void TurnTowards(Vector3 direction, float rate)
    {
        if (direction.Flat != Vector3.Zero)
            Owner.Rotation = Quaternion.Slerp(Owner.Rotation, Quaternion.Looking(direction.Flat), rate * Time.Delta);
    }
}
