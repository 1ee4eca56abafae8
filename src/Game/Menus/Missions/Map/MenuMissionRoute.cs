/*
 * Lays a row of sprites along a spline through `points` and colours them by the player's progress
 * in the story. Created builds the dashes and ticks once, from the places that Places finds, so
 * the page above must know its map index by then. ResetState only recolours them; the page calls
 * it on each reset, and Created calls it for a route that is made after that.
 */
namespace Linxi.Game;

/// <summary>The route of the story over a map: a dashed line with a tick for each mission. What is cleared shines.</summary>
public sealed class MenuMissionRoute : Component
{
    const float Spacing = 14, Fine = 0.05f, PlateSize = 21, TickSize = 15, DotSize = 9;

    static readonly Vector2 dashSize = new(9, 3.4f);

    /// <summary>The points of the line, measured from the middle of the map's left edge.</summary>
    public Vector2[] points = [];
    public Color color = Color.White, comingColor = Color.White, plateColor = Color.Black;

    /// <summary>
    /// Both are in order from the start of the line, as ResetState compares their indices with the
    /// progress.
    /// </summary>
    readonly List<Sprite> dashes = [], ticks = [];

    int Map => Owner.GetAbove<MenuMissionMap>()?.mapIndex ?? 0;

    public void ResetState()
    {
        int cleared = ProfileStgData.GetStgData(Map).mainMissionIndex;
        foreach (var (index, tick) in ticks.Index())
        {
            tick.Image = index < cleared ? "icon_check" : "disc";
            tick.Size = new(index < cleared ? TickSize : DotSize);
            // The next mission shines too, but as a dot without a check.
            tick.Color = index <= cleared ? color : comingColor;
        }
        // Compares index / dashes with cleared / ticks without division. With 40 dashes and 3 of
        // 10 missions cleared, dashes 0 to 11 shine, past the third tick at 10 but short of the
        // fourth at 14.
        foreach (var (index, dash) in dashes.Index())
            dash.Color = index * ticks.Count < cleared * dashes.Count ? color : comingColor;
    }

    protected override void Created()
    {
        var places = Places().ToList();
        foreach (var (place, direction) in places)
            dashes.Add(Draw(place, dashSize, MathF.Atan2(direction.Y, direction.X)));
        int missions = Math.Max(0, StgDataMapResource.INSTANCE.MissionLength(Map, CMissionName.MainLine));
        for (int i = 0; i < missions && places.Count > 0; i++)
        {
            // The middle of the mission's equal share of the places, which is always below their
            // count.
            var (place, _) = places[(2 * i + 1) * places.Count / (2 * missions)];
            var plate = Draw(place, new(PlateSize));
            (plate.Image, plate.Color) = ("disc", plateColor);
            ticks.Add(Draw(place, new(TickSize)));
        }
        ResetState();
    }

    Sprite Draw(Vector2 place, Vector2 size, float angle = 0)
    {
        var sprite = new SceneObject("mark", Owner).Add<Sprite>();
        sprite.Owner.LocalPosition = new(place, 0);
        sprite.Owner.LocalRotation = Quaternion.FromEuler(0, 0, float.RadiansToDegrees(angle));
        sprite.Size = size;
        return sprite;
    }

    IEnumerable<(Vector2 Place, Vector2 Direction)> Places()
    {
        // Adds up short chords, as equal steps of `at` differ in length. The rest beyond Spacing
        // is carried over, so errors don't add up. Fewer than two points give no places.
        float walked = 0;
        for (float at = Fine; at < points.Length - 1; at += Fine)
        {
            Vector2 from = Along(at - Fine), to = Along(at);
            walked += Vector2.Distance(from, to);
            if (walked < Spacing) continue;
            walked -= Spacing;
            yield return (to, to - from);
        }
    }

    /// <summary>A point on a Catmull-Rom spline. At whole numbers, it is one of the points.</summary>
    Vector2 Along(float at)
    {
        int leg = (int)at;
        float t = at - leg;
        Vector2 before = Point(leg - 1), from = Point(leg), to = Point(leg + 1), after = Point(leg + 2);
        return 0.5f * (2 * from + t * (to - before)
            + t * t * (2 * before - 5 * from + 4 * to - after) + t * t * t * (3 * (from - to) + after - before));
    }

    /// <summary>
    /// Repeats the end points, as the first and last legs lack a neighbour.
    /// </summary>
    Vector2 Point(int index) => points[Math.Clamp(index, 0, points.Length - 1)];
}
