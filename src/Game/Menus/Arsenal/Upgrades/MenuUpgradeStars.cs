namespace Linxi.Game;

/// <summary>The level of a part as stars, counted from 1. A new star flies in.</summary>
public sealed class MenuUpgradeStars : Component
{
    const float LandSeconds = 0.15f, FromX = 500, FromSize = 1000;

    public List<Sprite> sprites = [];

    int currentCount;

    public void SetStars(int count)
    {
        if (count == currentCount) return;
        currentCount = count;
        foreach (var (index, star) in sprites.Index())
            star.Owner.Active = index < count;
    }

    /// <summary>Animates the arrival of the last star.</summary>
    public void AddStar(Action landed)
    {
        var star = sprites[currentCount - 1].Owner;
        var (place, size) = (star.LocalPosition, star.LocalScale);
        TweenPosition.Begin(star, LandSeconds, place).from = place + new Vector3(FromX, 0, 0);
        TweenScale.Begin(star, LandSeconds, size).from = new(FromSize, FromSize, 1);
        var fade = TweenAlpha.Begin(star, LandSeconds, 1);
        fade.from = 0;
        fade.onFinished = _ => landed();
    }
}
