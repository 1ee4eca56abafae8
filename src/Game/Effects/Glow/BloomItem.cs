/*
 * Blends the glow between two key frames for BloomPlayer.
 */
namespace Linxi.Game;

/// <summary>A key frame of a bloom curve.</summary>
public readonly record struct BloomItem(float frameTime, float blurSpread, float multiplier, Color color)
{
    public static BloomItem Lerp(in BloomItem from, in BloomItem to, float time)
    {
        // Clamping holds the nearer frame outside the span; between times 2 and 4, time 3 gives
        // 0.5.
        float u = Math.Clamp((time - from.frameTime) / (to.frameTime - from.frameTime), 0, 1);
        return new(time, float.Lerp(from.blurSpread, to.blurSpread, u), float.Lerp(from.multiplier, to.multiplier, u),
            Color.Lerp(from.color, to.color, u));
    }
}
