/*
 * Rise spawns the moon beyond the wolf as seen from the camera, tints it and lets it grow. Set
 * shrinks it and destroys it when the shrinking is over. Nothing here calls Set, so whoever keeps
 * the result of Rise has to.
 */
namespace Linxi.Game;

/// <summary>The moon that stands behind the Wolf King while he howls.</summary>
public sealed class WolfMoon : Component
{
    public const string Template = "Effect/LightObj";

    const float Size = 16, Distance = 12, Height = 9, RiseSeconds = 1, SetSeconds = 0.5f;
    static readonly Color normalColor = new(0.5f, 0.5f, 0.5f, 0.4f), redColor = new(0.77f, 0, 0, 1);

    public MeshRenderer meshRender;

    internal static WolfMoon? Rise(ZombieBoss wolf, float scale, bool isRed)
    {
        var eye = GameCameraController.INSTANCE?.mainCameraTrans.Position ?? Vector3.Zero;
        var away = (wolf.Owner.Position - eye).Flat.Normalized;
        // At scale 1 this is 12 beyond him and 9 up, at scale 2 it is 24 and 18.
        var place = wolf.Owner.Position + away * Distance * scale + Vector3.UnitY * Height * scale;
        var moon = PrefabResources.Spawn(Template, place,
            Quaternion.LookRotation(away == Vector3.Zero ? Vector3.UnitZ : away))?.Get<WolfMoon>();
        moon?.meshRender.Material.SetColor("_TintColor", isRed ? redColor : normalColor);
        moon?.Grow(RiseSeconds, Size * scale);
        return moon;
    }

    public void Set()
    {
        Grow(SetSeconds, 0);
        Owner.Destroy(SetSeconds);
    }

    void Grow(float seconds, float size) => TweenScale.Begin(Owner, seconds, new(size));
}
