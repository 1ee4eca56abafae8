namespace Linxi.Game;

/// <summary>
/// A flock of crows on the path "birdpath". Crows spawn in the air at its points of the kind NOMARL, circle through DEST1 to
/// DEST3, and perch on the places of its STAY points.
/// </summary>
public sealed class BirdsController : Component
{
    const string PathTag = "birdpath";
    const float ScareRange = 10, StartSpread = 4, MinCallDelay = 5, MaxCallDelay = 16;

    public Template birdPrefab;

    /// <summary>Whether some crows sit on the perches from the start.</summary>
    public bool createStandBird;

    public int birdNumber = 20;

    /// <summary>How far beside a waypoint a crow may pass, on each axis.</summary>
    public float pathRadius = 5;

    // Each crow picks its own values from these ranges: times in seconds, turns as the fraction of the angle per step, speeds in
    // units per second.
    public float minFlapTime = 4, maxFlapTime = 10, minSoarTime = 4, maxSoarTime = 10;
    public float minTurnK = 0.01f, maxTurnK = 0.1f;
    public float minSpeedCycle = 20, maxSpeedCycle = 30, maxSpeedMin = 4, maxSpeedMax = 15;
    public float birdMinFlyTime = 15, birdMaxFlyTime = 60;

    readonly List<SceneObject> birds = [];
    readonly List<PathNode> nodeStayList = [];
    readonly List<int>[] circle = [[], [], []];
    SingleBird?[][] ocupyState = [];
    bool hasWarned;

    float callDelay;

    public static BirdsController? INSTANCE { get => field.Alive(); private set; }

    /// <summary>The flock's own random numbers, so that a mission plays the same with and without crows.</summary>
    public Rng Chance { get; } = new(20);

    public ZombiePath? path { get; private set; }
    public int node1Index { get; private set; }

    /// <summary>The speed over one cycle, as a fraction of the crow's maximum, with two bursts.</summary>
    public Curve curve { get; } = new(new(0, 0.7f), new(0.25f, 1), new(0.5f, 0.7f), new(0.75f, 1), new(1, 0.7f));

    /// <summary>The way from one destination to the next, as indices of waypoints.</summary>
    public List<int> GetPath(int route) => circle[route];

    /// <summary>Finds the way between two waypoints. Returns false if there is none, which is logged once per flock.</summary>
    public bool FindPath(int from, int to, List<int> found)
    {
        if (path!.SearchPath(from, to, found, isType: false)) return true;
        if (!hasWarned) Log.Warning($"failed control {from},{to}");
        hasWarned = true;
        return false;
    }

    /// <summary>Reserves a free perch for a crow.</summary>
    public bool GetLandingPoint(out int perch, out int slot, SingleBird bird)
    {
        for (int i = ocupyState.Length - 1; i >= 0; i--)
        {
            slot = Array.IndexOf(ocupyState[i], null);
            if (slot < 0) continue;
            ocupyState[i][slot] = bird;
            perch = nodeStayList[i].runTimeIndex;
            return true;
        }
        perch = slot = -1;
        return false;
    }

    /// <summary>Frees the perch that a crow has reserved.</summary>
    public void Leave(SingleBird bird)
    {
        foreach (var slots in ocupyState)
            if (Array.IndexOf(slots, bird) is >= 0 and var slot) slots[slot] = null;
    }

    /// <summary>Scares up the crows on all perches near a noise.</summary>
    public void NotifyBird(Vector3 position)
    {
        for (int i = 0; i < ocupyState.Length; i++)
        {
            if (Vector3.Distance(nodeStayList[i].position, position) >= ScareRange) continue;
            foreach (var bird in ocupyState[i])
                bird?.StartFromStayPoint();
            Array.Clear(ocupyState[i]);
        }
    }

    protected override void Created() => INSTANCE = this;

    protected override void Started()
    {
        path = ZombiePath.allDict.GetValueOrDefault(PathTag);
        if (path == null || !FindDestinations())
        {
            Log.Warning($"{Owner.Path} needs a path \"{PathTag}\" with a NOMARL, a DEST1, a DEST2 and a STAY");
            return;
        }
        if (createStandBird) Perch();
        List<PathNode> starts = [];
        path.GetNodeByType((int)PointKind.NOMARL, starts);
        while (birds.Count < birdNumber)
        {
            var start = Chance.Pick(starts);
            birds.Add(Add(start.position + Chance.InsideBox(new(StartSpread))).Owner);
            birds[^1].Require<SingleBird>().InitForFly(this, start.runTimeIndex);
        }
        Owner.Add<GroupMeshBaker>().AddDeleteObjectIncludeChildren([.. birds], null);
    }

    protected override void Step()
    {
        if (birds.Count == 0 || (callDelay -= Time.Delta) > 0) return;
        callDelay = Rng.Cosmetic.Range(MinCallDelay, MaxCallDelay);
        Rng.Cosmetic.Pick(birds).Require<FlyingBird>().Call();
    }

    bool FindDestinations()
    {
        PathNode?[] stops = [.. new[] { PointKind.DEST1, PointKind.DEST2, PointKind.DEST3 }
            .Select(kind => path!.nodeList.Find(node => node.type == (int)kind))];
        if (stops.Contains(null) || !path!.nodeList.Exists(node => node.type == (int)PointKind.NOMARL)) return false;
        node1Index = stops[0]!.runTimeIndex;
        path.GetNodeByType((int)PointKind.STAY, nodeStayList);
        ocupyState = [.. nodeStayList.Select(perch => new SingleBird?[perch.subPositions.Count])];
        return circle.Index().All(leg =>
            FindPath(stops[leg.Index]!.runTimeIndex, stops[(leg.Index + 1) % stops.Length]!.runTimeIndex, leg.Item));
    }

    void Perch()
    {
        foreach (var (i, perch) in nodeStayList.Index())
        {
            for (int slot = 0; slot < perch.subPositions.Count && birds.Count < birdNumber; slot++)
            {
                var bird = ocupyState[i][slot] = Add(perch.subPositions[slot]);
                bird.InitForStay(this, perch.runTimeIndex);
                birds.Add(bird.Owner);
            }
        }
    }

    SingleBird Add(Vector3 position)
    {
        var bird = birdPrefab.Copy(Owner, position, Quaternion.FromEuler(0, Chance.Range(0f, 360f), 0));
        bird.Active = true;
        return bird.Require<SingleBird>();
    }
}
