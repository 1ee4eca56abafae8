namespace Linxi.Game;

/// <summary>A camera's flight along the points of a path, out from the hero's eye or back to it, and where it looks.</summary>
sealed class CameraFlight
{
    const float SameSpot = 0.1f;

    readonly List<PathNode> nodes;
    readonly List<Vector3> needPosition;
    readonly List<bool> connectionStatus;
    readonly PositionCurve curve = new();
    readonly Quaternion savedRotation;
    Quaternion startRotation;
    int currentIndex;
    bool isForward = true;

    public CameraFlight(ZombiePath? path, Vector3 eye, Quaternion savedRotation, bool isSmoothStartEnd)
    {
        this.savedRotation = rotation = savedRotation;
        nodes = [.. path?.nodeList ?? []];
        needPosition = [eye, .. nodes.Skip(1).Select(node => node.position)];
        connectionStatus =
            [.. Enumerable.Range(0, Math.Max(nodes.Count - 1, 0)).Select(i => path!.connectionMap[i, i + 1] != null)];
        curve.isSmoothStartEnd = isSmoothStartEnd;
        curve.SetIndexAction = SetIndex;
        position = eye;
        BeginLeg();
    }

    /// <summary>The total length of the linked segments. At 0 there is nowhere to fly.</summary>
    public float length { get; private set; }

    public Vector3 position { get; private set; }
    public Quaternion rotation { get; private set; }

    /// <summary>Whether the last move was a cut to another place.</summary>
    public bool HasCut { get; private set; }

    bool IsComingHome => !isForward && currentIndex == nodes.Count - 2;

    public void TurnBack()
    {
        isForward = false;
        nodes.Reverse();
        needPosition.Reverse();
        connectionStatus.Reverse();
        BeginLeg();
    }

    /// <summary>Moves to a fraction of the current leg.</summary>
    public void Fly(float factor)
    {
        HasCut = false;
        factor = curve.BeyondJump(factor);
        curve.Evaluate(factor, out var place, out _);
        position = place;
        float turned = IsComingHome ? HomeShare() : curve.percentCurve.Evaluate(factor);
        rotation = AbsTween.SLerp(startRotation, DesiredRotation(), turned);
    }

    /// <summary>
    /// How far the camera has turned on the last segment back: it turns as it nears the hero, instead of at once.
    /// </summary>
    float HomeShare()
    {
        float whole = Vector3.Distance(needPosition[^2], needPosition[^1]);
        return whole > 0 ? 1 - Math.Min(1, Vector3.Distance(position, needPosition[^1]) / whole) : 1;
    }

    void BeginLeg()
    {
        currentIndex = -1;
        startRotation = rotation;
        length = curve.AddKeyOfConnection(needPosition, connectionStatus);
    }

    void SetIndex(int index)
    {
        if (index == currentIndex) return;
        HasCut = index != currentIndex + 1;
        currentIndex = index;
        startRotation = HasCut ? DesiredRotation() : rotation;
    }

    /// <summary>
    /// The direction that the next point gives, or else along the path. On the way back the camera flies backwards.
    /// </summary>
    Quaternion DesiredRotation()
    {
        var (behind, ahead) = (currentIndex, currentIndex + 1);
        if (IsComingHome) return savedRotation;
        if (nodes[ahead] is { subPositions: [_, var target, ..] } node) return Quaternion.LookRotation(target - node.position);
        var segment = needPosition[ahead] - needPosition[behind];
        return segment.Flat.Length() <= SameSpot ? rotation : Quaternion.LookRotation(isForward ? segment : -segment);
    }
}
