/*
 * Builds a centred chain of wire segments and bulbs once at the start, then makes its glowing
 * sprites pulse. Place gives the position of each joint, and both the wires and the bulbs are laid
 * from it, so they meet.
 */
namespace Linxi.Game;

/// <summary>A string of coloured lights along the top of the window, in bows between its nails.</summary>
public sealed class FairyLights : Component
{
    const float Spacing = 32, Sag = 46, WireWidth = 1.5f, BlinkRate = 1.7f;
    const int BulbsInBow = 9;

    static readonly Color[] Colors =
        [new(1, 0.3f, 0.2f), new(1, 0.76f, 0.3f), new(0.4f, 0.85f, 0.4f), new(0.4f, 0.65f, 1)];

    public SceneObject bulbTemplate, wireTemplate;

    readonly List<Sprite> glows = [];

    protected override void Started()
    {
        // Wide enough for any window; what is outside it costs nothing.
        int bulbs = (int)(UICamera.Height * 4 / Spacing) / BulbsInBow * BulbsInBow;
        for (int bulb = 0; bulb < bulbs; bulb++)
        {
            var (from, to) = (Place(bulb, bulbs), Place(bulb + 1, bulbs));
            var wire = Add(wireTemplate, from);
            wire.LocalEuler = new(0, 0, MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI);
            wire.Get<Sprite>()!.Size = new(Vector2.Distance(from, to) + 1, WireWidth);
            // Every ninth joint is a nail, which gets a wire but no bulb.
            if (bulb % BulbsInBow == 0) continue;
            foreach (var part in Add(bulbTemplate, from).GetAllBelow<Sprite>())
                part.Color = Colors[bulb % Colors.Length] with { A = part.Alpha };
        }
        glows.AddRange(Owner.GetAllBelow<Sprite>().Where(sprite => sprite.Additive));
    }

    protected override void Step()
    {
        // Each alpha swings between 0.2 and 0.9, and the offset of 2.4 radians per sprite keeps
        // neighbours out of step.
        for (int i = 0; i < glows.Count; i++)
            glows[i].Alpha = 0.55f + 0.35f * MathF.Sin((float)Time.Real * BlinkRate + i * 2.4f);
    }

    static Vector2 Place(int bulb, int bulbs)
    {
        // A parabola that is 0 at a nail and deepest halfway. Joint 4 has along = 4/9 and hangs
        // about 45.4 below the nails; joint 9 wraps to 0, so the bow closes at nail height.
        float along = (float)(bulb % BulbsInBow) / BulbsInBow;
        return new((bulb - bulbs / 2) * Spacing, -4 * Sag * along * (1 - along));
    }

    SceneObject Add(SceneObject template, Vector2 place)
    {
        var copy = template.Copy(Owner);
        copy.LocalPosition = new(place, 0);
        copy.Active = true;
        return copy;
    }
}
