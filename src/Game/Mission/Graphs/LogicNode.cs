namespace Linxi.Game;

/// <summary>
/// A node of a logic graph. It waits for its delay, calls <see cref="OnUpdateStart"/> once and <see cref="OnUpdate"/> in each
/// later step, until somebody calls <see cref="DoFinish"/>: itself, or whatever it set going.
/// </summary>
public abstract class LogicNode : GraphPart
{
    /// <summary>The nodes that begin when this one has finished.</summary>
    public List<LogicNode> next = [];

    /// <summary>Seconds of game time before it acts.</summary>
    public float delayTime;

    /// <summary>It begins with the graph.</summary>
    public bool isStartHere;

    public bool isActive { get; private set; }

    /// <summary>Its delay hasn't passed yet.</summary>
    public bool isWaiting { get; private set; } = true;

    /// <summary>Seconds since it began or, once it acts, since then.</summary>
    public float timer { get; private set; }

    /// <summary>It takes something from the player, which he gets back even if the graph ends before it.</summary>
    public virtual bool HoldsHero => false;

    /// <summary>All nodes that it can lead to.</summary>
    public virtual IEnumerable<LogicNode> Followers => next;

    protected static HeroController Hero => HeroController.INSTANCE!;
    protected static GameCameraController Rig => GameCameraController.INSTANCE!;

    protected override string? Mistake =>
        LogicRoot.Reached(root.Owner.GetAllBelow<LogicNode>().Where(node => node.isStartHere)).Contains(this)
            ? null
            : $"nothing leads to the node \"{Owner.Name}\"";

    /// <summary>Asks it to begin, on behalf of the node that has just finished, if any. It may refuse.</summary>
    public virtual bool Begin(LogicNode? from)
    {
        isActive = isWaiting = true;
        timer = 0;
        return true;
    }

    /// <summary>Stops it without beginning what follows. It may come at any time, also while it is idle.</summary>
    public virtual void ForceStop() => RemoveFromList();

    public virtual void DoFinish()
    {
        bool wasActive = isActive;
        RemoveFromList();
        if (wasActive) StartOutConnections();
    }

    internal void Reset()
    {
        isActive = false;
        timer = 0;
    }

    internal void DoUpdate()
    {
        timer += Time.Delta;
        try
        {
            if (!isWaiting) OnUpdate();
            else if (timer > delayTime) Act();
        }
        catch (Exception error)
        {
            // One broken node must not hang the mission.
            Log.Error(this, error);
            DoFinish();
        }
    }

    protected virtual void OnUpdateStart() { }

    protected virtual void OnUpdate() { }

    protected virtual void StartOutConnections() => StartAll(next);

    protected void StartAll(List<LogicNode> nodes)
    {
        foreach (var node in nodes)
            Start(node);
    }

    protected void Start(LogicNode node)
    {
        if (!node.isActive && node.Begin(this)) root.Enqueue(node);
    }

    void Act()
    {
        timer = 0;
        isWaiting = false;
        OnUpdateStart();
    }

    void RemoveFromList()
    {
        isActive = false;
        isWaiting = true;
        root.Dequeue(this);
    }
}
