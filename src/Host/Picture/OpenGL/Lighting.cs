namespace Linxi.Host;

/// <summary>The point lights that fall on one thing, as "Shaders/shared/surface" reads them.</summary>
readonly record struct NearLights(Matrix4x4 Places, Matrix4x4 Colors);

/// <summary>The point lights that a camera may see, and which few of them matter most to a thing.</summary>
sealed class Lighting
{
    const int Slots = 4;

    readonly List<(Vector3 Place, float Range, Vector4 Color, float Weight)> lights = [];

    public void Collect(in View view)
    {
        lights.Clear();
        foreach (var light in Light.Running)
        {
            var (place, brightness) = (light.Owner.Position, light.Brightness);
            if (brightness <= 0 || !view.Sees(Box.Around(place, new(2 * light.Range)))) continue;

            // By intensity rather than brightness, or flickering lights would keep changing places.
            float weight = light.Intensity * light.Range / (light.Range + Vector3.Distance(place, view.Position));
            lights.Add((place, light.Range, light.Color.Vector * light.Color.Vector * brightness, weight));
        }
        lights.Sort(static (a, b) => b.Weight.CompareTo(a.Weight));
    }

    public NearLights For(in Box bounds)
    {
        // At the edge of its range a light is too faint to deserve a slot.
        const float Noticeable = 0.9f;
        Matrix4x4 places = default, colors = default;
        int slot = 0;
        foreach (var (place, range, color, _) in lights)
        {
            if (bounds.DistanceTo(place) > range * Noticeable) continue;
            places[slot] = new(place, 1 / (range * range));
            colors[slot] = color;
            if (++slot == Slots) break;
        }
        return new(Matrix4x4.Transpose(places), colors);
    }
}
