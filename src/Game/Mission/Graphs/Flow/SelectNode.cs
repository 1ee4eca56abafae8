namespace Linxi.Game;

/// <summary>Joins and splits the flow of a graph.</summary>
public sealed class SelectNode : LogicNode
{
    /// <summary>When the node begins: after every node that leads to it, or after any of them.</summary>
    public enum IN { And, OR }

    /// <summary>Which of the next nodes begin: all, a random one, one by weight, or each in turn.</summary>
    public enum OUT { All, Random, Weighted, EveryWayGo }

    const float MinWeight = 0.01f;

    public IN inType;
    public OUT outType;

    /// <summary>The weight of each next node, for <see cref="OUT.Weighted"/>.</summary>
    public List<float> weight = [];

    readonly HashSet<LogicNode> arrived = [];
    int turn;

    int inputs => field > 0 ? field : field = root.nodeList.Count(node => node.Followers.Contains(this));

    protected override string? Mistake =>
        outType != OUT.All && next.Count == 0 ? "it needs a way to choose"
        : outType == OUT.Weighted && weight.Count != next.Count ? "it needs a weight for each way"
        : base.Mistake;

    public override bool Begin(LogicNode? from)
    {
        if (inType == IN.And)
        {
            if (from != null) arrived.Add(from);
            if (arrived.Count < inputs) return false;
            arrived.Clear();
        }
        return base.Begin(from);
    }

    protected override void OnUpdateStart() => DoFinish();

    protected override void StartOutConnections()
    {
        if (outType == OUT.All) StartAll(next);
        else if (next.Count > 0) Start(next[Choose()]);
    }

    int Choose() => outType switch
    {
        OUT.Random => Rng.Gameplay.Range(0, next.Count),
        OUT.Weighted => ChooseByWeight(),
        _ => turn++ % next.Count,
    };

    int ChooseByWeight()
    {
        int count = Math.Min(weight.Count, next.Count);
        float rest = Rng.Gameplay.Value * weight.Take(count).Sum(share => Math.Max(share, MinWeight));
        for (int i = 0; i < count; i++)
            if ((rest -= Math.Max(weight[i], MinWeight)) < 0) return i;
        return 0;
    }
}
