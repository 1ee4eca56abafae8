namespace Linxi.Game;

/// <summary>Heaves the view slowly and far, as an earthquake does, for as long as its object exists.</summary>
public sealed class CameraFall : Component
{
    const float Distance = 2, Cycle = 2;

    protected override void Started() =>
        GameCameraController.INSTANCE?.cameraShake.StartShake(Distance, Distance, Distance, Cycle);

    protected override void Destroyed() => GameCameraController.INSTANCE?.cameraShake.StopShake();
}
