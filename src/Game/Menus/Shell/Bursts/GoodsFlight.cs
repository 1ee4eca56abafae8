namespace Linxi.Game;

/// <summary>The picture of an item that flies to the top bar.</summary>
public sealed class GoodsFlight : Component
{
    const float Seconds = 0.55f, SecondsBetween = 0.07f, Spacing = 100;

    public Sprite sprite;

    /// <param name="place">The place in the row of goods, of which 0 is the middle.</param>
    public void Fly(string picture, float place, Vector3 to)
    {
        sprite.Image = picture;
        Owner.LocalPosition = new(place * Spacing, 0, 0);
        var move = TweenPosition.Begin(Owner, Seconds, to);
        move.method = UITweener.Method.BackIn;
        move.delay = Math.Abs(place) * SecondsBetween;
        move.onFinished = _ => Owner.Destroy();
        var size = TweenScale.Begin(Owner, Seconds, new(0.3f, 0.3f, 1));
        (size.method, size.delay) = (UITweener.Method.EaseIn, move.delay);
    }
}
