namespace Linxi.Game;

/// <summary>Eats a body away.</summary>
public sealed class TweenMatDissolve() : MaterialTween("_Amount")
{
    public static TweenMatDissolve Begin(SceneObject go, float duration, float alpha) =>
        Begin<TweenMatDissolve>(go, duration, alpha);
}
