namespace Linxi.Game;

/// <summary>
/// A node of a logic graph. It waits for its delay, calls <see cref="OnUpdateStart"/> once and <see cref="OnUpdate"/> in each
/// later step, until somebody calls <see cref="DoFinish"/>: itself, or whatever it set going.
/// </summary>
public abstract class LogicNode : GraphPart
{
    /// <summary>The nodes that begin when this one has finished.</summary>
    public List<LogicNode> next = [];

    /// <summary>Seconds of game time before the node acts.</summary>
    public float delayTime;

    /// <summary>Whether the node begins with the graph.</summary>
    public bool isStartHere;

    public bool isActive { get; private set; }

    /// <summary>Whether the node's delay hasn't passed yet.</summary>
    public bool isWaiting { get; private set; } = true;

    /// <summary>Seconds since the node began. Restarts when it acts.</summary>
    public float timer { get; private set; }

    /// <summary>
    /// Whether the node takes control from the player. The graph then stops the node at its end, which gives control back.
    /// </summary>
    public virtual bool HoldsHero => false;

    /// <summary>All nodes that can follow this one.</summary>
    public virtual IEnumerable<LogicNode> Followers => next;

    protected static HeroController Hero => HeroController.INSTANCE!;
    protected static GameCameraController Rig => GameCameraController.INSTANCE!;

    protected override string? Mistake =>
        LogicRoot.Reached(root.Owner.GetAllBelow<LogicNode>().Where(node => node.isStartHere)).Contains(this)
            ? null
            : $"nothing leads to the node \"{Owner.Name}\"";

    /// <summary>
    /// Begins the node, on behalf of the one that has just finished, if any. Returns false if the node has to wait for others.
    /// </summary>
    public virtual bool Begin(LogicNode? from)
    {
        isActive = isWaiting = true;
        timer = 0;
        return true;
    }

    /// <summary>
    /// Stops the node without beginning those that follow. May be called at any time, also while the node is idle.
    /// </summary>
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
