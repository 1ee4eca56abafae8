namespace Linxi.Game;

/// <summary>A row of arrows over which a light runs, to draw the eye to a control.</summary>
public sealed class MenuAnimatedArrows : Component
{
    /// <summary>The range and speed of the light, in which one arrow counts <see cref="add"/>.</summary>
    public float min = -1, max = 2, speed = 1;

    public float alphaMul = 0.5f, add = 0.3f;

    public List<Sprite> sprites = [];

    float alpha;

    protected override void Step()
    {
        alpha += speed * Time.RealDelta;
        if (alpha >= max) alpha = min;
        foreach (var (index, sprite) in sprites.Index())
            sprite.Alpha = alphaMul * Math.Max(0, 1 - Math.Abs(add * index - alpha));
    }
}
