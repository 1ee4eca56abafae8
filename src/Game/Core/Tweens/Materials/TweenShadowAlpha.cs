/*
 * Tweens the Opacity of its owner's BlobShadow, which is looked up at the first read or write and
 * then kept.
 */
namespace Linxi.Game;

/// <summary>Fades a character's blob shadow.</summary>
public sealed class TweenShadowAlpha : FloatTween
{
    public override float Value { get => Shadow.Opacity; set => Shadow.Opacity = value; }

    BlobShadow Shadow => field ??= Owner.Require<BlobShadow>();

    public static TweenShadowAlpha Begin(SceneObject go, float duration, float alpha) =>
        Begin<TweenShadowAlpha>(go, duration, alpha);
}
