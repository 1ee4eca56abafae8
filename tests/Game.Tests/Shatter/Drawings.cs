namespace Linxi.Game.Tests;

/// <summary>Patterns for tests, in the form in which the tool gets them.</summary>
static class Drawings
{
    /// <summary>The attributes of a square pattern, up to the middle of its list of edges.</summary>
    public const string Square = "editorBorderPoint=\"0 0 | 3 0 | 3 3 | 0 3\" editorAllEdgesStruct=\"0 1 | 1 2 | 2 3 | 3 0";

    /// <summary>A polygon with rays to its border and rings around its middle, drawn in a random way.</summary>
    public static ShatterPattern Web(Rng rng)
    {
        int rays = rng.Range(3, 10), rings = rng.Range(2, 4);
        var pattern = new ShatterPattern
        {
            thick = rng.Range(0.05f, 1),
            canBorderBreak = rng.Value > 0.5f,
            isMultiLayer = rng.Value > 0.5f,
            layersCount = rng.Range(1, 4),
            isBreakGroup = rng.Value > 0.5f,
            GroupNumber = rng.Range(1, 4),
            inGroupCount = rng.Range(2, 9),
        };
        for (int ring = 0; ring <= rings; ring++)
        {
            for (int ray = 0; ray < rays; ray++)
            {
                float radius = 3 * (1 - ring / (rings + 1f)) * rng.Range(0.94f, 1.06f);
                var (z, x) = MathF.SinCos(MathF.Tau * (ray + rng.Range(-0.04f, 0.04f)) / rays);
                Add(new(x * radius, 0, z * radius), isBorder: ring == 0);
                int point = ring * rays + ray;
                pattern.editorAllEdgesStruct.Add(new(point, ring * rays + (ray + 1) % rays));
                if (ring > 0) pattern.editorAllEdgesStruct.Add(new(point - rays, point));
                if (ring == rings) pattern.editorAllEdgesStruct.Add(new(point, (rings + 1) * rays));
            }
        }
        Add(Vector3.Zero, isBorder: false);
        pattern.preSetPoly = new([.. Enumerable.Range(rays, rays)]);
        return pattern;

        void Add(Vector3 position, bool isBorder)
        {
            int index = pattern.editorBorderPoint.Count + pattern.editorInnerPoint.Count;
            var points = isBorder ? pattern.editorBorderPoint : pattern.editorInnerPoint;
            points.Add(new CShatterPoint(position) { index = index });
        }
    }
}
