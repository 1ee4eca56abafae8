namespace Linxi.Game;

/// <summary>Base of the first-person weapons: the model, its stats and ammunition, and the operations of the controls.</summary>
public abstract class GameWeapon : RealTimeScale
{
    readonly List<SceneObject> hidden = [];

    /// <summary>Raised when the weapon has been put away for a switch.</summary>
    public event Action? unequipEndDelegate;

    /// <summary>The selected weapon; null outside a mission and while the weapons load.</summary>
    public static GameWeapon? Current => HeroController.INSTANCE?.weaponController.nowWeapon;

    public string weaponName => Parts.weaponName;
    public Texture? uiGunTexture => Parts.uiGunTexture;
    public virtual GameScopeAbs? aimPoint => Parts.aimPoint;
    public GameScopeAbs? scope => Parts.scope;
    public GunType gunType => Parts.gunType;
    public WeaponStats Stats { get; private set; } = new();

    /// <summary>All rounds carried, those in the clip included.</summary>
    public int currentBullet { get; set; }

    public int currentClipBullet { get; set; }
    public int clipCapacity => Stats.clipCapacity;

    /// <summary>Whether the fire button is held.</summary>
    public bool isFiring { get; set; }

    public bool isAimed { get; protected set; }
    public bool isRunning { get; protected set; }
    public bool IsShown => Owner.ActiveInScene;
    public bool IsLauncher => Parts.weaponLogicType == GunLogic.Launcher;
    public virtual bool canBeAimed => Parts.weaponLogicType != GunLogic.Minigun;

    protected static GameCameraController Rig => GameCameraController.INSTANCE!;

    protected WeaponParts Parts { get; private set; } = null!;
    protected ClipPlayer anim { get; private set; } = null!;

    /// <summary>The barrel of the next shot.</summary>
    protected GunBarrel Barrel { get; set; } = null!;

    protected SceneObject Muzzle => Barrel.Muzzle;

    /// <summary>The parent of the lights that flash with each shot.</summary>
    protected SceneObject lightProj { get; private set; } = null!;

    /// <summary>Sets the weapon up with the loader's parts and its stat sheet.</summary>
    public void Assemble(WeaponParts parts, float dmgReduce)
    {
        Parts = parts;
        anim = Owner.GetBelow<ClipPlayer>() ?? Owner.Add<ClipPlayer>();
        Stats = WeaponStats.Of(weaponName, GameWeaponController.dmgReduce * dmgReduce);
        currentBullet = Stats.maxBullet;
        currentClipBullet = Stats.clipCapacity;

        Barrel = MakeBarrel();
        lightProj = Barrel.lightProj;
        aimPoint?.JoinHud();
        aimPoint?.SetAcc(Stats.accuracy);
        scope?.JoinHud();
        Assembled();
    }

    /// <summary>Plays the equip animation. Called each time the weapon is shown.</summary>
    public abstract void Reset();

    public abstract void FireDown();

    public abstract void FireUp();

    public abstract void ReloadClick();

    public abstract void ChangeClick();

    public abstract void AimClick();

    public abstract void ReleaseAim();

    /// <summary>
    /// Takes the running pose and disables the controls until <see cref="ReleaseRun"/> has raised the weapon again.
    /// </summary>
    public abstract void SetRun();

    public abstract void ReleaseRun();

    /// <summary>Lowers the weapon out of sight and disables the controls until <see cref="GetUp"/> has raised it again.</summary>
    public abstract void PutDown(bool isInjection);

    /// <summary>
    /// Raises the weapon. The end of an injection doesn't raise one that the script has lowered, nor the other way round.
    /// </summary>
    public abstract void GetUp(bool isInjection = false);

    /// <summary>Releases trigger and aim and cancels a pending injection, at the end of the fight.</summary>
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

    protected virtual GunBarrel MakeBarrel() => new(Owner, Parts.muzzleFlash);

    protected abstract void Assembled();

    protected void UnequipEnd()
    {
        unequipEndDelegate?.Invoke();
        Owner.Active = false;
    }
}
