namespace Linxi.Game;

/// <summary>
/// One splash of blood on the HUD, over this object's place in the level and as large as its distance makes it.
/// </summary>
public sealed class TestBlood : Component
{
    /// <summary>The distance at which the splash has the size of its pictures, without zoom.</summary>
    const float NormalDistance = 20;

    BloodSequence? splash;

    protected override void Created()
    {
        splash = PrefabResources.Get("Effect/bloodtest")!.Copy(GameMenu.INSTANCE!.effectPanelTrans).Require<BloodSequence>();
        Place(splash);
    }

    protected override void LateStep()
    {
        if (splash.Alive() is { isAvailable: false } running)
        {
            Place(running);
            return;
        }
        splash.Alive()?.Owner.Destroy();
        Owner.Destroy();
    }

    void Place(BloodSequence splash)
    {
        if (GameCameraController.INSTANCE?.sceneCamera is not { } eye) return;
        float depth = eye.WorldToViewport(Owner.Position).Z;
        splash.sprite.On = depth > 0;
        if (depth <= 0) return;
        float zoom = HalfSine(GameCameraController.NormalFov) / HalfSine(eye.FieldOfView);
        splash.Owner.LocalPosition = new(UICamera.Project(eye, Owner.Position), 0);
        splash.Owner.LocalScale = new(new Vector2(NormalDistance / depth * zoom), 1);
    }

    static float HalfSine(float fieldOfView) => MathF.Sin(fieldOfView / 2 * Geometry.ToRadians);
}
