namespace Linxi.Host;

/// <summary>The remaining corners of an agent's path, kept valid while the crowd pushes the agent about.</summary>
sealed class AgentPath
{
    const float CornerRadius = 0.25f;

    readonly List<NavPoint> corners = new(32);
    Vector3 destination;

    public bool IsEmpty => corners.Count == 0;
    public bool IsPartial { get; private set; }
    public bool OnLastLeg => corners.Count == 1;
    public Vector3 Next => corners[0].Position;

    public void Find(NavPoint from, Vector3 to)
    {
        destination = to;
        IsPartial = !Navigation.FindPath(from, to, corners);
    }

    public void Clear() => corners.Clear();

    public float LengthFrom(Vector3 position)
    {
        float length = 0;
        foreach (var corner in corners)
        {
            length += PlanarMath.Distance(position, corner.Position);
            position = corner.Position;
        }
        return length;
    }

    public void PassCorners(NavPoint from)
    {
        while (corners.Count > 1 && HasPassed(from))
            corners.RemoveAt(0);
    }

    /// <summary>Skips a corner that is no longer needed, and searches again if the next one can't be reached straight.</summary>
    public void Review(NavPoint from)
    {
        if (corners.Count > 1 && Navigation.Mesh.CanWalkStraight(from, corners[1])) corners.RemoveAt(0);
        else if (!IsEmpty && !Navigation.Mesh.CanWalkStraight(from, corners[0])) Find(from, destination);
    }

    // Near a corner but on its wrong side, an agent would run into the wall beside the way on, such as that of a ramp.
    bool HasPassed(NavPoint from) =>
        PlanarMath.Distance(from.Position, Next) < CornerRadius && Navigation.Mesh.CanWalkStraight(from, corners[1]);
}
