namespace Linxi.Host;

/// <summary>Zooms the camera of its object.</summary>
public sealed class TweenFieldOfView : FloatTween
{
    public Camera camera => field ??= Owner.Require<Camera>();
    public override float Value { get => camera.FieldOfView; set => camera.FieldOfView = value; }

    public static TweenFieldOfView Begin(SceneObject go, float duration, float fov) => Begin<TweenFieldOfView>(go, duration, fov);
}
