namespace Linxi.Game;

/// <summary>Everything that was instantiated from a weapon's asset bundle.</summary>
public sealed class WeaponParts(string name, SceneObject model)
{
    public string weaponName => name;
    public SceneObject weaponInstance => model;
    public GunType gunType { get; } = ProfileGunConfigs.GetGunType(name);

    public GunLogic weaponLogicType { get; } = ProfileGunConfigs.GetLogicType(name);

    public Texture? uiGunTexture { get; init; }
    public GameScopeAbs? scope { get; set; }
    public GameScopeAbs? aimPoint { get; init; }
    public MuzzleFlash? muzzleFlash { get; init; }

    /// <summary>The weapon's own bullet; null for the default one of its class.</summary>
    public SceneObject? specialBullet { get; init; }

    public WeaponPose normalPose { get; init; }
    public WeaponPose aimPose { get; init; }
    public WeaponPose runPose { get; init; }
    public WeaponPose downPose { get; init; }
}
