namespace Linxi.Host;

/// <summary>The point lights of one object, in the layout of "Shaders/shared/surface".</summary>
readonly record struct PointLights(Matrix4x4 Positions, Matrix4x4 Colors);

/// <summary>Culls the point lights for a camera, and selects the most influential ones for each object.</summary>
sealed class Lighting
{
    const int MaxLights = 4;

    readonly List<(Vector3 Position, float Range, Vector4 Color, float Influence)> lights = [];

    public void Collect(in View view)
    {
        lights.Clear();
        foreach (var light in Light.Running)
        {
            var position = light.Owner.Position;
            float brightness = light.Brightness;
            if (brightness <= 0 || !view.Sees(Bounds.Around(position, new(2 * light.Range)))) continue;

            // Influence is based on intensity, not brightness: flickering lights would keep swapping ranks.
            float influence = light.Intensity * light.Range / (light.Range + Vector3.Distance(position, view.Position));
            lights.Add((position, light.Range, light.Color.Vector * light.Color.Vector * brightness, influence));
        }
        lights.Sort(static (a, b) => b.Influence.CompareTo(a.Influence));
    }

    public PointLights For(in Bounds bounds)
    {
        // At the edge of its range a light is too faint to count.
        const float NoticeableRange = 0.9f;
        Matrix4x4 positions = default, colors = default;
        int count = 0;
        foreach (var (position, range, color, _) in lights)
        {
            if (bounds.DistanceTo(position) > range * NoticeableRange) continue;
            positions[count] = new(position, 1 / (range * range));
            colors[count] = color;
            if (++count == MaxLights) break;
        }
        return new(Matrix4x4.Transpose(positions), colors);
    }
}
