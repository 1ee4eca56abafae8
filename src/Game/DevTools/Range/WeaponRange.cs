namespace Linxi.Game;

/// <summary>
/// The scene "_range": all weapons, also those that are not for sale, one after another. The hero cannot die there, and
/// keys throw a grenade with a fuse, follow a bullet with either of its cameras, outline the zombies, or look round.
/// </summary>
public sealed class WeaponRange : StgPrefabAbs
{
    const string Help = "Arrows: next weapon    G: grenade    B, N: bullet cameras    O: outline    L: look round";
    const float BulletDamage = 500;

    public Label help;

    string[] names = [];
    int chosen;

    static HeroController Hero => HeroController.INSTANCE!;
    static SceneObject Eye => GameCameraController.INSTANCE!.mainCameraTrans;

    /// <summary>Switches to the weapon that is this many places further on in the catalogue.</summary>
    public void Change(int by)
    {
        chosen = (chosen + by + names.Length) % names.Length;
        Hero.weaponController.Take(names[chosen]);
    }

    public static void ThrowGrenade() =>
        PrefabResources.Spawn("Add/GunGrenade")?.Get<GunGrenade>()?.Throw(Eye.Position, Eye.Forward);

    public static void Follow(string bulletCamera)
    {
        if (Scene.All<SniperBulletBase>().Count > 0 || PrefabResources.Get(bulletCamera) is not { } template) return;
        if (Physics.Raycast(Eye.Position, Eye.Forward, 1000, GunBulletBase.Shootable) is not { } hit) return;
        if (GunBulletBase.Take(template, Eye.Position + Eye.Forward) is not { } bullet) return;
        bullet.baseDmg = BulletDamage;
        bullet.SetTarget(hit);
    }

    protected override void Started() =>
        names = [.. ProfileGunConfigs.allArray.Where(ProfileGunConfigs.IsAvailable), GameWeaponBaton.Bundle];

    protected override void Step()
    {
        if (GameWeapon.Current is not { } weapon || Time.Stopped) return;
        Hero.hp = HeroController.maxHp;
        weapon.currentBullet = Math.Max(weapon.currentBullet, 2 * weapon.clipCapacity);
        help.Text = $"{weapon.weaponName}: {weapon.GetType().Name}\n{Help}";

        if (Input.WentDown(Key.Right)) Change(1);
        if (Input.WentDown(Key.Left)) Change(-1);
        if (Input.WentDown(Key.G)) ThrowGrenade();
        if (Input.WentDown(Key.B)) Follow("Weapon/Bullet/SniperBulletAdvanced");
        if (Input.WentDown(Key.N)) Follow("Weapon/Bullet/SniperBulletNormal");
        if (Input.WentDown(Key.O)) PrefabResources.Spawn("Item/IFEffect");
        if (Input.WentDown(Key.L)) GameCameraAnimation.INSTANCE?.Play("LookRound");
    }
}
