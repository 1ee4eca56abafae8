namespace Linxi.Host;

/// <summary>Fills or empties the sprite of its object.</summary>
public sealed class TweenFillAmount : FloatTween
{
    public Sprite cachedSprite => field ??= Owner.Require<Sprite>();
    public override float Value { get => cachedSprite.FillAmount; set => cachedSprite.FillAmount = value; }

    public static TweenFillAmount Begin(SceneObject go, float duration, float fill) => Begin<TweenFillAmount>(go, duration, fill);
}
