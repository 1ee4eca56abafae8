namespace Linxi.Game;

/// <summary>A point of the <see cref="ZombiePath"/> on the same object, in that object's space.</summary>
public sealed class Point : Component, IValidatable
{
    public string id = "";
    public PointKind kind;

    /// <summary>The point's place, or several, of which each visitor takes one.</summary>
    public List<Vector3> at = [];

    /// <summary>The normal of the ground at each place; up, if left out.</summary>
    public List<Vector3> normal = [];

    public List<PathLink> to = [];

    /// <summary>A text for whoever follows the path; each has a format of its own.</summary>
    public string pointTag = "";

    /// <summary>False if the point is on a wall or below a ceiling.</summary>
    public bool isVertical = true;

    public string? ValidationError
    {
        get
        {
            var ids = Owner.Components.OfType<Point>().Select(point => point.id).ToList();
            if (at.Count == 0) return "a point needs a place (at)";
            if (normal.Count > 0 && normal.Count != at.Count) return "a point needs as many normals as places, or none";
            if (id == "" || ids.Count(id.Equals) > 1) return "a point needs an id of its own";
            return to.Find(link => !ids.Contains(link.Id)) is { Id: { } unknown }
                ? $"there is no point \"{unknown}\" here{Spelling.Hint(unknown, ids)}"
                : null;
        }
    }
}
