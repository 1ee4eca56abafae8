namespace Linxi.Game;

/// <summary>
/// A chicken that runs for its life and is gone when it arrives. Parameters, all or none: x, y, z of its destination; speed,
/// health, points, size.
/// </summary>
public sealed class ChickenRun : GameItemInteractive
{
    const string SOUND_ROOT = "Zombie/zchicken/", BornSound = "born", DieSound = "die";
    const float BornSoundInterval = 3, Acceleration = 8, RunSpeed = 8, ArrivalRange = 3, Steering = 0.1f;

    const float StallTimeout = 3, MinProgress = 0.1f;

    // It grows where it begins and shrinks where it arrives, as nothing hides it there.
    const float GrowSeconds = 0.25f, SmallestSize = 0.05f;

    public float hp, desiredSpeed;
    public int score;

    /// <summary>The feathers of its death, which outlive the chicken.</summary>
    public ParticleSystem particle;

    static double lastBornTime = double.NegativeInfinity;

    Animator? anim;
    NavAgent? walker;
    Vector3 targetPosition;
    Quaternion rotation;
    float size = 1, currentSpeed;
    float nearest = float.PositiveInfinity, stalledSeconds;

    public bool isDead { get; private set; }

    NavAgent agent
    {
        get
        {
            if (walker == null) (walker = Owner.Require<NavAgent>()).On = true;
            return walker;
        }
    }

    public override void Show()
    {
        anim = Owner.GetBelow<Animator>();
        base.Show();
        if (Parameters.Count >= 7) ReadParameters();
        Owner.LocalScale = new(SmallestSize);
        TweenScale.Begin(Owner, GrowSeconds, new(size));

        // One cluck is enough for a flock.
        if (Math.Abs(Time.Real - lastBornTime) <= BornSoundInterval) return;
        lastBornTime = Time.Real;
        AudioManager.INSTANCE.Play(SOUND_ROOT + BornSound);
    }

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        if (isDead || (hp -= dmg) >= 0) return;
        isDead = true;
        if (GameStgLoader.missionName == CMissionName.ACTIVITY || GameStgLoader.isCapMission == 1) Kills.AddScore(score);
        StgZombieBornDealer.normalKillCount++;
        AudioManager.INSTANCE.Play(SOUND_ROOT + DieSound);
        particle.Owner.SetParent(null, keepWorldPose: true);
        particle.Owner.Active = true;
        Owner.Destroy();
    }

    protected override void Started() => rotation = Owner.Rotation;

    protected override void Step()
    {
        if (isDead || anim == null) return;
        currentSpeed = Math.Clamp(currentSpeed + Acceleration * Time.Delta, 0, desiredSpeed);
        float pace = currentSpeed / size;
        anim.SetFloat("Speed", pace);
        if (pace > RunSpeed) anim.Speed = pace / RunSpeed;
        if (desiredSpeed > 0 && (HasArrived() || HasStalled())) Leave();
        else Steer();
    }

    protected override void Moved()
    {
        if (!isDead && anim != null) Steer();
    }

    void ReadParameters()
    {
        Parameters.Read(ref targetPosition.X).Read(ref targetPosition.Y).Read(ref targetPosition.Z)
            .Read(ref desiredSpeed).Read(ref hp).Read(ref score).Read(ref size);
        if (size <= 0) size = 1;
        agent.Destination = targetPosition;
    }

    bool HasArrived() => Vector3.Distance(targetPosition, Owner.Position) <= size * ArrivalRange;

    bool HasStalled()
    {
        float distance = agent.RemainingDistance;
        stalledSeconds += Time.Delta;
        if (distance < nearest - MinProgress) (nearest, stalledSeconds) = (distance, 0);
        return stalledSeconds >= StallTimeout;
    }

    void Leave()
    {
        On = false;
        agent.Stopped = true;
        TweenScale.Begin(Owner, GrowSeconds, new(SmallestSize)).onFinished = _ => Owner.Destroy();
    }

    void Steer()
    {
        var direction = agent.DesiredVelocity.Flat;
        if (direction.LengthSquared() > 0.01f) rotation = AbsTween.SLerp(rotation, Quaternion.LookRotation(direction), Steering);
        agent.Velocity = Owner.Forward * currentSpeed;
        Owner.Rotation = rotation;
    }
}
