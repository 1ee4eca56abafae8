/*
 * Writes one tint to a cached list of materials and reads it back from the first.
 */
namespace Linxi.Game;

/// <summary>Tints every renderer of one name on and below its object.</summary>
public sealed class TweenRenderMainColor : ColorTween
{
    public string rendererName = "Default";

    /// <summary>
    /// Built at the first read and then kept, so a later change of rendererName has no effect.
    /// </summary>
    public List<Material> mats => field ??=
    [
        .. Owner.GetAllBelow<Renderer>().Where(found => found.Owner.Name == rendererName)
            .Select(found => found.Material).Reverse(),
    ];

    public override Color Value
    {
        // Without a matching renderer, reading gives white and writing does nothing.
        get => mats.Count > 0 ? mats[0].GetColor(TweenMatMainColor.Property) : Color.White;
        set
        {
            foreach (var material in mats)
                material.SetColor(TweenMatMainColor.Property, value);
        }
    }

    public static TweenRenderMainColor Begin(SceneObject go, float duration, Color color) =>
        Begin<TweenRenderMainColor>(go, duration, color);
}
