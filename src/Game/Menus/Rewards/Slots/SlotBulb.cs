/*
 * Draws a lit bulb with its core 55% of the way to white and a glow; a dark one keeps only a faint
 * core.
 */
namespace Linxi.Game;

/// <summary>A coloured bulb, lit or dark.</summary>
public sealed class SlotBulb : Component
{
    const float DarkAlpha = 0.3f, GlowAlpha = 0.7f;

    public Sprite core, glow;

    public void Show(Color colour, bool isLit)
    {
        core.Color = (isLit ? Color.Lerp(colour, Color.White, 0.55f) : colour) with { A = isLit ? 1 : DarkAlpha };
        glow.Color = colour with { A = isLit ? GlowAlpha : 0 };
    }
}
