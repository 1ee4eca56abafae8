namespace Linxi.Game;

/// <summary>Shakes all that the player sees: the view, the display and the weapon, until it is stopped.</summary>
static class HeroShake
{
    const float Cycle = 0.05f, RampRate = 2;
    static readonly Vector3 GunShake = new(0.015f, 0.015f, 0.01f);

    public static void Start(Vector3 view, Vector2 display)
    {
        if (GameCameraController.INSTANCE is not { } rig || GameMenu.INSTANCE is not { } hud) return;
        rig.cameraShake.StartShake(view.X, view.Y, view.Z, Cycle, RampRate);
        hud.camShake.StartShake(display.X, display.Y, 0, Cycle, RampRate);
        rig.gunShake.StartShake(GunShake.X, GunShake.Y, GunShake.Z, Cycle, RampRate);
    }

    public static void Stop()
    {
        GameCameraController.INSTANCE?.cameraShake.StopShake(RampRate);
        GameMenu.INSTANCE?.camShake.StopShake(RampRate);
        GameCameraController.INSTANCE?.gunShake.StopShake(RampRate);
    }
}
