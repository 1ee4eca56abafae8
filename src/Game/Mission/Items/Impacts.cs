namespace Linxi.Game;

/// <summary>How a level object answers a bullet: a burst that faces the shooter, and the sound of its material.</summary>
static class Impacts
{
    public static void OnWood(Vector3 point, Vector3 direction) => Show("BulletBoomSandNoHole", "Gun/hit_wood", point, direction);

    public static void OnCar(Vector3 point, Vector3 direction) => Show("BulletBoomMetal", "Gun/hit_metal", point, direction);

    /// <summary>A barrel may roll away, so its sparks hang on it and leave no hole.</summary>
    public static void OnBarrel(SceneObject barrel, Vector3 point, Vector3 direction) =>
        Show("BulletBoomMetalNoHole", "Gun/hit_metal", point - direction * 0.1f, direction, barrel);

    static void Show(string burst, string sound, Vector3 point, Vector3 direction, SceneObject? parent = null)
    {
        PrefabResources.Spawn("Weapon/Bullet/" + burst, point, Quaternion.Looking(-direction), parent);
        AudioManager.INSTANCE.Play(sound, Vector3.Zero, 1, Rng.Looks.Range(0.75f, 1.25f), loop: false, ignoreTimeScale: false);
    }
}
