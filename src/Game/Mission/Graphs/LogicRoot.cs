namespace Linxi.Game;

/// <summary>
/// A logic graph: begins its start nodes and steps the active ones until none is left. A node that begins or ends within a step
/// joins or leaves at the start of the next one.
/// </summary>
public sealed partial class LogicRoot : StgPrefabAbs
{
    readonly List<LogicNode> processList = [], toAddList = [], toRemoveList = [], tmpList = [];
    readonly List<ForceStopNode> stoppers = [];

    /// <summary>The boss of the current fight.</summary>
    public static BossInterface? bossInstance
    {
        get => field is Component { IsDestroyed: true } ? null : field;
        set;
    }

    /// <summary>The most recently placed helicopter.</summary>
    public static Helicopter? helicopter
    {
        get => field.Alive();
        set;
    }

    public bool isActive { get; private set; }

    /// <summary>Whether the graph is over, not only stopped for a while.</summary>
    public bool HasEnded { get; private set; }

    public Blackboard blackBoard => field ??= new Blackboard(Owner);
    public List<LogicNode> nodeList => field ??= Owner.GetAllBelow<LogicNode>();

    /// <summary>All waves that the graph's nodes may spawn.</summary>
    public List<StgZombieWave> Waves => ZombieWave.Below(Owner);

    /// <summary>The running nodes with their seconds, and the variables, for the developers' overlay.</summary>
    public string Status => $"{Owner.Name}: "
        + string.Join("  ", nodeList.Where(node => node.isActive).Select(node => $"{node.Owner.Name} {node.timer:0.0}"))
        + " | " + string.Join("  ", blackBoard.Names.Select(name => $"{name} {blackBoard[name]!.Shown}"));

    public override void Show()
    {
        ZombieAbs.bossKilledContinue = false;
        Begin();
    }

    public void Begin()
    {
        processList.Clear();
        toAddList.Clear();
        toRemoveList.Clear();
        nodeList.ForEach(node => node.Reset());
        processList.AddRange(nodeList.Where(node => node.isStartHere));
        processList.ForEach(node => node.Begin(null));
        isActive = true;
        HasEnded = false;
    }

    /// <summary>
    /// Ends the graph at once, and reports the first end to its event. Of the running nodes only those are stopped that hold the
    /// hero.
    /// </summary>
    public void Finish()
    {
        isActive = false;
        HasEnded = true;
        foreach (var node in nodeList)
            if (node is { isActive: true, HoldsHero: true }) node.ForceStop();
        var end = endDelegate;
        endDelegate = null;
        end?.Invoke();
    }

    public void Stop() => isActive = false;

    public void Resume() => isActive = true;

    /// <summary>Whether a running node leads directly to one of exactly this class.</summary>
    public bool IsNextType(Type type) =>
        processList.Exists(node => node.Followers.Any(follower => follower.GetType() == type));

    /// <summary>Whether nodes that have not begun to act yet can still spawn zombies.</summary>
    public bool HasWavesToCome() => isActive && Reached(
        nodeList.Where(node => node.isActive)
            .SelectMany(node => node.isWaiting || node is TriggerNode { IsLyingInWait: true } ? [node] : node.Followers))
        .Exists(node => node.Owner.Get<ZombieWave>() != null);

    /// <summary>The given nodes and all that can follow them.</summary>
    public static List<LogicNode> Reached(IEnumerable<LogicNode> from)
    {
        List<LogicNode> reached = [.. from.Distinct()];
        for (int i = 0; i < reached.Count; i++)
            reached.AddRange(reached[i].Followers.Except(reached).ToList());
        return reached;
    }

    internal void Enqueue(LogicNode node)
    {
        toRemoveList.Remove(node);
        if (!processList.Contains(node) && !toAddList.Contains(node)) toAddList.Add(node);
    }

    internal void Dequeue(LogicNode node)
    {
        toAddList.Remove(node);
        if (!toRemoveList.Contains(node)) toRemoveList.Add(node);
    }

    protected override void Step()
    {
        if (!isActive) return;
        if (HeroController.INSTANCE is { IsPlaying: false })
        {
            StopNodes();
            return;
        }
        foreach (var node in toRemoveList)
            processList.Remove(node);
        toRemoveList.Clear();
        processList.AddRange(toAddList);
        toAddList.Clear();
        bool onlyWaitsForHero = processList.TrueForAll(static node => node is TriggerNode { isTrigger: true });
        StepNodes();
        if (onlyWaitsForHero && isActive) Finish();
    }

    // The targets of a force-stop node stay stopped for as long as it is active, whoever begins them.
    void StepNodes()
    {
        tmpList.Clear();
        stoppers.Clear();
        foreach (var node in processList)
        {
            if (!node.isActive) continue;
            if (node is ForceStopNode stopper)
            {
                stopper.DoUpdate();
                stoppers.Add(stopper);
            }
            else tmpList.Add(node);
        }
        foreach (var node in tmpList)
            if (node.isActive) node.DoUpdate();
        foreach (var stopper in stoppers)
            stopper.StopTargets();
    }

    // The mission is over: nothing may keep the controls, the agent or the camera.
    void StopNodes()
    {
        isActive = false;
        HasEnded = true;
        foreach (var node in nodeList)
            if (node.isActive) node.ForceStop();
    }
}
