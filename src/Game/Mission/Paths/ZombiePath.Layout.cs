/*
 * Edits the stored graph and fills it from the Points of the owner. nodeList and nodeDict must
 * hold the same nodes, so AddNode and RemoveNode change both. ReadPoints adds the nodes before the
 * edges, as Connect refuses an edge with an unknown end.
 */
namespace Linxi.Game;

// The layout: nodes and edges as they are stored. Changes take effect with RebuildMap.
public sealed partial class ZombiePath
{
    int unnamed;

    /// <summary>Adds a node, with a new id if none is given.</summary>
    public PathNode AddNode(Vector3 position, string? uid = null)
    {
        // A taken id is replaced too, not refused: adding "a" twice gives "a" and, from a fresh
        // counter, "#0".
        while (uid == null || nodeDict.ContainsKey(uid))
            uid = $"#{unnamed++}";
        var node = nodeDict[uid] = new PathNode(uid);
        node.subPositions.Add(position);
        node.subNormals.Add(Vector3.UnitY);
        nodeList.Add(node);
        return node;
    }

    public void RemoveNode(string uid)
    {
        if (!nodeDict.Remove(uid, out var node)) return;
        nodeList.Remove(node);
        // Edges must not outlive their node, as RebuildMap looks up both ends in nodeDict and
        // would throw.
        pathConnectionList.RemoveAll(edge => edge.fromNodeId == uid || edge.toNodeId == uid);
    }

    /// <summary>Adds an edge, or changes the existing one. Returns null if one of the nodes doesn't exist.</summary>
    public PathConnection? Connect(string from, string to, bool isJump = false)
    {
        if (!nodeDict.ContainsKey(from) || !nodeDict.ContainsKey(to))
        {
            Log.Warning($"{Owner.Path} can't connect \"{from}\" to \"{to}\"");
            return null;
        }
        var edge = pathConnectionList.Find(known => Joins(known, from, to));
        if (edge == null) pathConnectionList.Add(edge = new PathConnection(from, to));
        edge.isJump = isJump;
        return edge;
    }

    public void Disconnect(string from, string to) => pathConnectionList.RemoveAll(edge => Joins(edge, from, to));

    /// <summary>
    /// With isDoubleDirection, a stored edge from a to b also matches b to a, so Connect changes it
    /// instead of adding a second.
    /// </summary>
    bool Joins(PathConnection edge, string from, string to) => edge.Leads(from, to) || isDoubleDirection && edge.Leads(to, from);

    void ReadPoints()
    {
        var points = Owner.Components.OfType<Point>().Where(point => point.at.Count > 0).ToList();
        foreach (var point in points)
        {
            var node = AddNode(Vector3.Zero, point.id);
            node.type = (int)point.kind;
            node.tag = point.pointTag;
            node.isVertical = point.isVertical;
            // Drops the placeholder that AddNode put in, so that only the point's own positions
            // remain.
            node.subPositions.Clear();
            node.subNormals.Clear();
            for (int i = 0; i < point.at.Count; i++)
            {
                node.subPositions.Add(Owner.ToWorld(point.at[i]));
                // Normals are directions, so they are only rotated; a position without one gets
                // straight up.
                node.subNormals.Add(i < point.normal.Count ? Owner.Rotation.Rotate(point.normal[i]) : Vector3.UnitY);
            }
        }
        foreach (var point in points)
        {
            foreach (var link in point.to)
            {
                if (Connect(point.id, link.Id, link.IsJump) is not { } edge) continue;
                edge.haveObstacle = link.HaveObstacle;
                edge.isPathNormalUp = link.IsPathNormalUp;
            }
        }
    }
}
