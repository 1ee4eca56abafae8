namespace Linxi.Game;

/// <summary>Base of the first-person weapons: the model, its stats and ammunition, and the operations of the controls.</summary>
public abstract class GameWeapon : RealTimeScale
{
    const string MuzzleFlashNodeName = "muzzle", ShellNodeName = "shell";

    const float DefaultShellSpeed = 2;
    const float MuzzleFlashScale = 0.75f;

    readonly List<SceneObject> hidden = [];

    /// <summary>Raised when it is unequipped for a switch.</summary>
    public event Action? unequipEndDelegate;

    /// <summary>The selected weapon; null outside a mission and while the weapons load.</summary>
    public static GameWeapon? Current => HeroController.INSTANCE?.weaponController.nowWeapon;

    public string weaponName => Parts.weaponName;
    public Texture? uiGunTexture => Parts.uiGunTexture;
    public GameScopeAbs? aimPoint => Parts.aimPoint;
    public GameScopeAbs? scope => Parts.scope;
    public GunType gunType => Parts.gunType;
    public WeaponStats Stats { get; private set; } = new();

    /// <summary>All rounds carried, those in the clip included.</summary>
    public int currentBullet { get; set; }

    public int currentClipBullet { get; set; }
    public int clipCapacity => Stats.clipCapacity;

    /// <summary>The fire button is held.</summary>
    public bool isFiring { get; set; }

    public bool isAimed { get; protected set; }
    public bool isRunning { get; protected set; }
    public bool IsShown => Owner.ActiveInScene;
    public virtual bool canBeAimed => weaponName != "Gatling";

    protected static GameCameraController Rig => GameCameraController.INSTANCE!;

    protected WeaponParts Parts { get; private set; } = null!;
    protected ClipPlayer anim { get; private set; } = null!;
    protected SceneObject Muzzle { get; private set; } = null!;

    /// <summary>The parent of the lights that flash with each shot.</summary>
    protected SceneObject lightProj { get; private set; } = null!;

    protected SceneObject? shellNode { get; private set; }
    protected float shellSpeed { get; private set; } = 1;

    /// <summary>Sets the weapon up with the loader's parts and its stat sheet.</summary>
    public void Assemble(WeaponParts parts, float dmgReduce)
    {
        Parts = parts;
        anim = Owner.GetBelow<ClipPlayer>() ?? Owner.Add<ClipPlayer>();
        Stats = WeaponStats.Of(weaponName, GameWeaponController.dmgReduce * dmgReduce);
        currentBullet = Stats.maxBullet;
        currentClipBullet = Stats.clipCapacity;

        SetUpMuzzle();
        shellNode = Node(ShellNodeName);

        // The name of the node's first child is the ejection speed.
        if (shellNode?.Children is [var child, ..]) shellSpeed = Values.NumberOrNull(child.Name) ?? DefaultShellSpeed;
        aimPoint?.JoinHud();
        aimPoint?.SetAcc(Stats.accuracy);
        scope?.JoinHud();
        Assembled();
    }

    /// <summary>Plays the equip animation; called each time it is shown.</summary>
    public abstract void Reset();

    public abstract void FireDown();

    public abstract void FireUp();

    public abstract void ReloadClick();

    public abstract void ChangeClick();

    public abstract void AimClick();

    public abstract void ReleaseAim();

    /// <summary>Takes the running pose and disables the controls until <see cref="ReleaseRun"/> has raised it again.</summary>
    public abstract void SetRun();

    public abstract void ReleaseRun();

    /// <summary>Lowers it out of sight and disables the controls until <see cref="GetUp"/> has raised it again.</summary>
    public abstract void PutDown(bool isInjection);


    /// <summary>The end of an injection does not raise a weapon that the script has lowered, nor the other way round.</summary>
    public abstract void GetUp(bool isInjection = false);

    /// <summary>The fight is over: releases trigger and aim, and cancels a pending injection.</summary>
    public abstract void StandDown();

    public void ReloadEnd() => currentClipBullet = Math.Min(currentBullet, clipCapacity);

    /// <summary>Hides the model behind a scope. Children that were inactive stay inactive.</summary>
    public void SetVisible(bool isVisible)
    {
        foreach (var child in Owner.Children)
            if (!isVisible && child.Active) hidden.Add(child);
        foreach (var child in hidden)
            child.Active = isVisible;
        if (isVisible) hidden.Clear();
    }

    protected abstract void Assembled();

    protected void UnequipEnd()
    {
        unequipEndDelegate?.Invoke();
        Owner.Active = false;
    }

    SceneObject? Node(string name) =>
        Owner.GetAllBelow<MeshRenderer>().Select(renderer => renderer.Owner)
            .LastOrDefault(node => node.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    // The muzzle's right axis points down the barrel.
    void SetUpMuzzle()
    {
        Muzzle = Node(MuzzleFlashNodeName) ?? Owner;
        var barrelRotation = Quaternion.FromEuler(0, 90, 0);
        lightProj = new SceneObject("lightProjNode", Muzzle) { LocalRotation = barrelRotation, Active = false };
        foreach (var light in Muzzle.GetAllBelow<Light>())
        {
            light.Owner.SetParent(lightProj, keepWorldPose: true);
            light.Owner.Active = true;
        }

        if (Parts.muzzleFlash?.Owner is not { } flash) return;
        flash.SetParent(Muzzle, keepWorldPose: false);
        flash.SetLayerBelow(Owner.Layer);
        flash.LocalPosition = Vector3.Zero;
        flash.LocalRotation = barrelRotation;
        flash.LocalScale = new Vector3(MuzzleFlashScale);
    }
}
