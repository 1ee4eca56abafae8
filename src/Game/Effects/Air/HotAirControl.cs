/*
 * Places shimmering air and gives the shader values that depend on its distance from the air
 * camera. Init sets the pose before Begin, because Begin already calls Show, which measures from
 * that pose.
 */
namespace Linxi.Game;

/// <summary>Air that shimmers over a fire.</summary>
public sealed class HotAirControl : TimedAirObject
{
    const float ShortestLife = 1;

    /// <summary>The strength by distance, as a fraction of the camera's range.</summary>
    public Curve curve;

    public void Init(Vector3 position, Vector3 scale, float duration, SceneObject? parent)
    {
        if (parent != null) Owner.SetParent(parent, keepWorldPose: false);
        Owner.LocalPosition = position;
        Owner.LocalScale = scale;
        Begin(Math.Max(duration, ShortestLife));
    }

    protected override void Show()
    {
        if (ScreenEffect.INSTANCE?.airEffectCamera is not { } eye) return;
        // Nearer than the near plane counts as on it, so the curve is not read below 0.
        float distance = Math.Max(Vector3.Distance(Owner.Position, eye.Owner.Position), eye.Near);
        // The height that the camera sees at this distance: 60 degrees at 10 give about 11.5.
        float viewHeight = 2 * distance * MathF.Tan(eye.FieldOfView / 2 * Geometry.ToRadians);
        Write(new(1 / viewHeight, curve.Evaluate((distance - eye.Near) / (eye.Far - eye.Near)), 1, Fade));
    }
}
