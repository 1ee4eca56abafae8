namespace Linxi.Game;

// The curve along the current edge, which keeps to the level's ground, walls and ceilings.
public sealed partial class ZombiePath
{
    /// <summary>How far beside and above the straight line the raycasts for the surface start.</summary>
    public float HORIZON_SIZE = 3, VERTICLE_SIZE = 5;

    /// <summary>The approximate distance between two raycasts.</summary>
    public float detectLength = 8;

    /// <summary>Whether the path leads over walls or ceilings.</summary>
    public bool pointHaveNormal;

    const float DropReach = 50, WallReach = 70;

    readonly List<Vector3> needPathPosition = [], needPathNormal = [];

    static LayerMask Ground => LayerMask.Of("Scene");

    public PositionCurve curve { get; } = new();

    /// <summary>Builds the curve to a random one of the next node's places.</summary>
    public void CalculateNormalAndPosition()
    {
        if (currentConnection is not { from: var from, to: var to } edge) return;
        to.UpdateIndex();
        var (least, most) = !pointHaveNormal || from.isVertical && to.isVertical ? (2, 10) : (5, 15);
        int segments = Math.Clamp((int)(edge.realDistance / detectLength), least, most);

        var (origin, dest) = (from.position, to.position);
        var checkNormal = ((from.normal + to.normal) / 2).Normalized;
        if (checkNormal == Vector3.Zero) checkNormal = Vector3.Cross(from.normal, Vector3.UnitY).Normalized;
        bool isHidden = Physics.Raycast(origin, dest - origin, Vector3.Distance(origin, dest), Ground) != null;

        needPathPosition.Clear();
        needPathNormal.Clear();
        for (int i = 0; i <= segments; i++)
        {
            var sample = Vector3.Lerp(origin, dest, (float)i / segments);
            var (point, normal) =
                CheckCollision(sample, from.isVertical, checkNormal, isHidden ? 3 * HORIZON_SIZE : HORIZON_SIZE);
            needPathPosition.Add(point);
            needPathNormal.Add(normal);
        }
        curve.Clear();
        curve.AddKey(needPathPosition, needPathNormal);
    }

    /// <summary>The nearest point of the level's surface, or the sample itself where there is none.</summary>
    (Vector3 Point, Vector3 Normal) CheckCollision(Vector3 sample, bool isVertical, Vector3 checkNormal, float upDistance)
    {
        var above = Vector3.UnitY * VERTICLE_SIZE;
        var hit = Physics.Raycast(sample + above, -Vector3.UnitY, DropReach, Ground);
        if (!pointHaveNormal || currentConnection!.isPathNormalUp)
            return hit is { } ground ? (ground.Point, Vector3.UnitY) : (sample, checkNormal);
        if (!isVertical) hit = Physics.Raycast(sample + checkNormal * upDistance, -checkNormal, WallReach, Ground);
        else if (Physics.Raycast(sample - above, Vector3.UnitY, DropReach, Ground) is { } ceiling
            && ceiling.Distance < (hit?.Distance ?? float.MaxValue)) hit = ceiling;
        return hit is { } surface ? (surface.Point, surface.Normal) : (sample, checkNormal);
    }
}
