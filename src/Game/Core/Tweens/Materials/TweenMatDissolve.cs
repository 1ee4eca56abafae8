/*
 * Drives the float property "_Amount" through MaterialTween; Begin only fixes the tween type.
 */
namespace Linxi.Game;

/// <summary>Dissolves a body.</summary>
public sealed class TweenMatDissolve() : MaterialTween("_Amount")
{
    public static TweenMatDissolve Begin(SceneObject go, float duration, float alpha) =>
        Begin<TweenMatDissolve>(go, duration, alpha);
}
