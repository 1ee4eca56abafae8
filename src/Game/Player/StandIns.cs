// STAND-IN
namespace Linxi.Game;
public sealed class GameCameraController : Component
{
    /// <summary>
    /// Null until it is assigned, so callers have to allow for a missing camera.
    /// </summary>
    public static GameCameraController? INSTANCE { get; set; }
    public Camera gunCamera, sceneCamera; public void StopMove() { } public SceneObject mainCameraTrans; public CameraShakeEffect cameraShake, gunShake;
    public void ExchangeCameraAngleY() { } public void ExchangeCameraAngleY180() { } public void ExchangeCameraAngleYInverse() { }
    public void DisableMove() { } public void EnableMove() { } public void TweenToGround(Vector3 d) { } public void TurnTo(Vector3 e, float s) { }
}
/// <summary>
/// Without the last two arguments a shake gets acc 3 and n -1. Both methods have empty bodies, so a
/// call changes nothing.
/// </summary>
public sealed class CameraShakeEffect : Component { public void StartShake(float x, float y, float z, float t, float acc = 3, int n = -1) { } public void StopShake() { } }
/// <summary>
/// Each read of INSTANCE builds a new object. Two reads never give the same one, so nothing can be
/// kept in it between calls.
/// </summary>
public sealed class GameSlowMotion { public static GameSlowMotion INSTANCE => new(); public void Clear() { } }
public sealed class GunGrenadeBoom : Component { public float boomDmg, boomRange; }
public class GameWeapon : Component
{
    /// <summary>
    /// The name starts as an empty string and not as null, while the texture stays null until it is
    /// set.
    /// </summary>
    public bool isFiring, isAimed, canBeAimed; public Texture? uiGunTexture; public int currentBullet, currentClipBullet, clipCapacity; public GunType gunType; public string weaponName = "";
    public void ReleaseAim() { } public void SetRun() { } public void ReleaseRun() { } public void PutDown(bool isInjection) { } public void GetUp() { } public void ReloadEnd() { }
}
public sealed class GameWeaponController : Component
{
    /// <summary>
    /// Static, so these values are shared by all controllers and outlast each of them; the numbers
    /// start at 0.
    /// </summary>
    public static string gun1Name = "", gun2Name = ""; public static bool isGun1Right, isGun2Right; public static float dmgReduce, gun1Reduce, gun2Reduce;
    /// <summary>
    /// nowWeapon and totalCount belong to one controller, but isAmmoBoxOn is shared by all.
    /// </summary>
    public GameWeapon? nowWeapon; public static bool isAmmoBoxOn; public int totalCount; public bool CanInject; public void InjectClick() { } public void DoubleDmgClick() { } public void AddAmmoBox() { } public void Init() { } public void EnableWeapon() { } public void AddBullet(int n) { } public void StandDown() { }
}
public sealed class GameCameraTouchPad : Component;
public sealed class GameGunUIProjector : Component;
public static class GameScopeRegulator { public static bool TakesWheel; }
public static class GameGrenadeNormal { public static void Throw(Vector3 p, Vector3 f) { } }
