namespace Linxi.Game;

/// <summary>Shows the difficulty of a mission as one to five stars.</summary>
public sealed class MissionDiffStars : Component
{
    const float OffAlpha = 0.16f;

    public Sprite[] sprites = [];

    public void SetStars(int count)
    {
        foreach (var (index, star) in sprites.Index())
            star.Alpha = index < count ? 1 : OffAlpha;
    }
}
