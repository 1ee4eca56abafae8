namespace Linxi.Game;

/// <summary>The flash in front of the gun with each shot that uses no ammunition.</summary>
public static class GameItemAmmoBoxEffect
{
    static readonly Vector3 BeforeTheGun = new(0.11f, -0.13f, 0.47f);

    public static void Show()
    {
        if (GameCameraController.INSTANCE is not { } rig) return;
        EffectPools.Show("Effect/AmmoBoxEffect", rig.gunCamera.Owner.ToWorld(BeforeTheGun), Quaternion.Identity);
    }
}
