namespace Linxi.Game;

/// <summary>One shake of the camera. Text: x, y, z, seconds a cycle, how fast it swells, cycles.</summary>
public sealed class GameItemShake : StgPrefabAbs
{
    public override void Show()
    {
        base.Show();
        float x = 0, y = 0, z = 0, cycle = 0.1f, rate = 3;
        int times = 5;
        Fields.Read(ref x).Read(ref y).Read(ref z).Read(ref cycle).Read(ref rate).Read(ref times);
        GameCameraController.INSTANCE?.cameraShake.StartShake(x, y, z, cycle, rate, times);
    }
}
