/*
 * Runs one crow as a state machine: Step first counts down a pending take-off, then flies or lands
 * the crow according to its state. BirdsController sets it up with InitForStay or InitForFly,
 * gives it routes, random numbers and perches, and wakes it with StartFromStayPoint. A flight
 * follows ownPath to DEST1, then the flock's three legs in a circle, until a timer makes SeekPerch
 * reserve a slot and follow ownPath there. TouchDown ends the landing, and the crow sits until a
 * noise starts it again.
 */
namespace Linxi.Game;

/// <summary>A crow of a flock. It circles through the flock's destinations, and now and then lands on a perch.</summary>
public sealed class SingleBird : FlyingBird
{
    const float WaypointReach = 8, ApproachReach = 6, LandingTurn = 0.05f;

    BirdsController? flock;
    /// <summary>
    /// Either ownPath or a list that belongs to the flock and is shared by its crows, so it is only
    /// read here.
    /// </summary>
    List<int> path = [];
    readonly List<int> ownPath = [];
    int currentNodeIndex, currentPathIndex;
    Vector3 positionDiff;

    float maxSpeed, currentMaxSpeed, speedCircle, currentSpeedTime, speedTimeCount, turnK;
    bool isSoar;
    float flapTimeCount, currentFlapTime, landingTimeCount, takeOffDelay;
    int stayNodeIndex, landingPointSubindex;

    public BirdState state { get; private set; }

    Rng Chance => controller.Chance;

    /// <summary>
    /// A crow without a flock keeps the default state Stay and has no delay pending, so Step never
    /// gets here and throws.
    /// </summary>
    BirdsController controller => flock ?? throw new InvalidOperationException($"{Owner.Path} has no flock");

    PathNode Waypoint => controller.path!.nodeList[path[Math.Min(currentNodeIndex, path.Count - 1)]];

    public void InitForStay(BirdsController owner, int node)
    {
        flock = owner;
        stayNodeIndex = node;
        anim.Play(Idle);
        anim[Idle].NormalizedTime = Chance.Value;
        anim[Idle].Speed = Chance.Range(0.8f, 1);
    }

    public void InitForFly(BirdsController owner, int node)
    {
        flock = owner;
        if (!TakeOff(node)) return;
        speed = 8;
        collider.On = false;
    }

    /// <summary>Takes off from the perch after a short random delay, so that the crows of a flock don't rise as one.</summary>
    public void StartFromStayPoint()
    {
        // A crow that is still landing holds a slot too, so it is also sent off, on the route from
        // the perch it was heading for.
        if (state != BirdState.Fly) takeOffDelay = Chance.Range(0.05f, 0.5f);
    }

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        // Speed is 0 on a perch, where a hit alarms the flock. In flight, a hit only switches the
        // collider off.
        if (speed <= 0) flock?.NotifyBird(Owner.Position);
        collider.On = false;
    }

    protected override void Started()
    {
        // A crow without a flock only sits there.
        if (flock == null) return;
        turnK = Chance.Range(controller.minTurnK, controller.maxTurnK);
        speedCircle = Chance.Range(controller.minSpeedCycle, controller.maxSpeedCycle);
        currentSpeedTime = speedCircle * Chance.Value;
        maxSpeed = Chance.Range(controller.maxSpeedMin, controller.maxSpeedMax);
        currentMaxSpeed = maxSpeed / 2;
        PickOffset();
    }

    protected override void Step()
    {
        if (takeOffDelay > 0 && (takeOffDelay -= Time.Delta) <= 0 && TakeOff(stayNodeIndex)) PlayTakeOff();
        if (state == BirdState.Fly) Fly();
        else if (state == BirdState.Landing) Land();
    }

    bool TakeOff(int node)
    {
        if (!controller.FindPath(node, controller.node1Index, ownPath)) return false;
        Follow(ownPath);
        // The end of the way to DEST1 turns this into 0, the leg to DEST2. After leg 2 it wraps to
        // 0 again.
        currentPathIndex = -1;
        state = BirdState.Fly;
        anim.CrossFade(Flap);
        isSoar = false;
        flapTimeCount = 0;
        currentFlapTime = Chance.Range(controller.minFlapTime, controller.maxFlapTime);
        AwaitLanding();
        return true;
    }

    void Follow(List<int> route)
    {
        path = route;
        // Entry 0 is where the route begins. Waypoint limits the index, so a route with a single
        // entry still has a target.
        currentNodeIndex = 1;
    }

    void AwaitLanding() => landingTimeCount = Chance.Range(controller.birdMinFlyTime, controller.birdMaxFlyTime);

    void PickOffset() => positionDiff = Chance.InsideBox(new(controller.pathRadius));

    void Fly()
    {
        UpdateSpeedCycle();
        UpdateFlapping();
        var toWaypoint = Waypoint.position + positionDiff - Owner.Position;
        FlyTowards(toWaypoint, turnK);
        if (toWaypoint.Length() < WaypointReach)
        {
            currentNodeIndex++;
            PickOffset();
            if (currentNodeIndex >= path.Count)
            {
                currentPathIndex = (currentPathIndex + 1) % 3;
                Follow(controller.GetPath(currentPathIndex));
            }
        }
        speed = MeshBakerUtil.Damp(speed, currentMaxSpeed, 0.1f, 0.5f);
        if ((landingTimeCount -= Time.Delta) <= 0) SeekPerch();
    }

    void UpdateSpeedCycle()
    {
        currentSpeedTime += Time.Delta;
        if ((speedTimeCount += Time.Delta) <= 1) return;
        currentSpeedTime %= speedCircle;
        // With a maximum of 10 and a cycle of 20 seconds, the target speed is 10 at 5 seconds and
        // 7 at 10 seconds.
        currentMaxSpeed = maxSpeed * controller.curve.Evaluate(currentSpeedTime / speedCircle);
    }

    void UpdateFlapping()
    {
        if ((flapTimeCount += Time.Delta) <= currentFlapTime) return;
        flapTimeCount = 0;
        isSoar = !isSoar;
        currentFlapTime = isSoar
            ? Chance.Range(controller.minSoarTime, controller.maxSoarTime)
            : Chance.Range(controller.minFlapTime, controller.maxFlapTime);
        anim.CrossFade(isSoar ? Soar : Flap);
    }

    void SeekPerch()
    {
        // Must be read before FindPath fills ownPath, which may be the very route that Waypoint
        // looks into.
        int from = Waypoint.runTimeIndex;
        // Restarted before the search, so that a crow that finds no perch waits a full interval
        // instead of trying again in each step.
        AwaitLanding();
        if (!controller.GetLandingPoint(out int perch, out int slot, this)) return;
        if (!controller.FindPath(from, perch, ownPath))
        {
            // GetLandingPoint has already reserved the slot, which would otherwise stay taken by a
            // crow that never comes.
            controller.Leave(this);
            return;
        }
        Follow(ownPath);
        stayNodeIndex = perch;
        landingPointSubindex = slot;
        state = BirdState.Landing;
        anim.CrossFade(Flap);
    }

    void Land()
    {
        var spot = Waypoint.GetPosition(landingPointSubindex);
        var toSpot = spot - Owner.Position;
        float distance = toSpot.Length();
        if (currentNodeIndex < path.Count - 1)
        {
            FlyTowards(toSpot, turnK);
            speed = MeshBakerUtil.Damp(speed, maxSpeed, 0.1f, 0.1f);
            if (distance < ApproachReach) currentNodeIndex++;
            return;
        }
        // On the last stretch the distance decides: at 12 the crow flaps and turns by 0.05, at 6
        // it soars and turns by 0.1, and at 1.5 it touches down.
        speed = MeshBakerUtil.Damp(speed, 10, 0.1f, 0.1f);
        if (distance < 2) TouchDown(spot, distance);
        else if (distance < 10)
        {
            // The final glide turns faster: a crow that missed its perch would circle it for ever.
            speed = MeshBakerUtil.Damp(speed, 3, 0.95f, 0.1f);
            anim.CrossFade(Soar);
            FlyTowards(toSpot, 2 * LandingTurn);
        }
        else
        {
            anim.CrossFade(Flap);
            FlyTowards(toSpot, LandingTurn);
        }
    }

    void TouchDown(Vector3 spot, float distance)
    {
        // Speed also scales the time step that draws the crow to its spot, so it tends to 0.2, not
        // 0, until the crow is within 0.1.
        speed = MeshBakerUtil.Damp(speed, 0.2f, 0.95f, 0.1f);
        Owner.Position = MeshBakerUtil.Damp(Owner.Position, spot, 0.99f, speed * Time.Delta);
        var level = Quaternion.FromEuler(Owner.Euler with { X = 0 });
        Owner.Rotation = AbsTween.SLerp(Owner.Rotation, level, 0.05f);
        if (distance >= 0.1f) return;
        Owner.Rotation = level;
        // Exactly 0, because Hit takes any higher speed for flight and would not alarm the flock.
        speed = 0;
        anim.CrossFade(Idle);
        state = BirdState.Stay;
        collider.On = true;
    }
}
