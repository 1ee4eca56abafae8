namespace Linxi.Game;

/// <summary>Draws lines and points of the world on top of it, with the same thickness at any distance.</summary>
static class SceneLines
{
    const float HalfWidth = 0.0012f, PointSize = 0.006f;

    // Everything is drawn on a plane at this distance from the camera, and clipped this near to it.
    const float Plane = 1, Near = 0.1f;

    public static void Line(QuadBatch batch, in View view, Vector3 from, Vector3 to, Color color)
    {
        float start = Depth(view, from), end = Depth(view, to);
        if (Math.Max(start, end) < Near) return;
        if (start < Near) from = Vector3.Lerp(from, to, (Near - start) / (end - start));
        if (end < Near) to = Vector3.Lerp(to, from, (Near - end) / (Depth(view, from) - end));
        var (a, b) = (Project(view, from), Project(view, to));
        batch.Add((a + b) / 2, (b - a) / 2, Vector3.Cross(b - a, view.Forward).Normalized * HalfWidth, color);
    }

    public static void Mark(QuadBatch batch, in View view, Vector3 place, Color color)
    {
        if (Depth(view, place) < Near) return;
        var right = Vector3.Cross(Vector3.UnitY, view.Forward).Normalized;
        batch.Add(Project(view, place), right * PointSize, Vector3.Cross(view.Forward, right) * PointSize, color);
    }

    static float Depth(in View view, Vector3 place) => Vector3.Dot(place - view.Position, view.Forward);

    static Vector3 Project(in View view, Vector3 place) =>
        view.Position + (place - view.Position) * Plane / Math.Max(Depth(view, place), Near);
}
