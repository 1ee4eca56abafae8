namespace Linxi.Game;

/// <summary>Shakes the camera once. Parameters: x, y, z, seconds per cycle, attack rate, cycles.</summary>
public sealed class GameItemShake : StgPrefabAbs
{
    public override void Show()
    {
        base.Show();
        float x = 0, y = 0, z = 0, cycle = 0.1f, rate = 3;
        int times = 5;
        Parameters.Read(ref x).Read(ref y).Read(ref z).Read(ref cycle).Read(ref rate).Read(ref times);
        GameCameraController.INSTANCE?.cameraShake.StartShake(x, y, z, cycle, rate, times);
    }
}
