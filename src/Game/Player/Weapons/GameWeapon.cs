namespace Linxi.Game;

/// <summary>A weapon in the hero's hands, on its model: what it carries, and all that can be asked of it.</summary>
public abstract class GameWeapon : RealTimeScale
{
    const string MuzzleFlashNodeName = "muzzle", ShellNodeName = "shell";

    readonly List<SceneObject> hidden = [];

    /// <summary>Raised when it has put itself away for a switch.</summary>
    public event Action? unequipEndDelegate;

    /// <summary>The one that the hero has chosen; none outside a mission and while his weapons load.</summary>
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

    /// <summary>Carries the lights that flash with each shot.</summary>
    protected SceneObject lightProj { get; private set; } = null!;

    protected SceneObject? shellNode { get; private set; }
    protected float shellSpeed { get; private set; } = 1;

    /// <summary>Puts together what the loader has built, and fills the weapon from its stat sheet.</summary>
    public void Assemble(WeaponParts parts, float dmgReduce)
    {
        Parts = parts;
        anim = Owner.GetBelow<ClipPlayer>() ?? Owner.Add<ClipPlayer>();
        Stats = WeaponStats.Of(weaponName, GameWeaponController.dmgReduce * dmgReduce);
        (currentBullet, currentClipBullet) = (Stats.maxBullet, Stats.clipCapacity);

        FitMuzzle();
        shellNode = Node(ShellNodeName);
        if (shellNode?.Children is [var note, ..]) shellSpeed = Values.NumberOrNull(note.Name) ?? 2;
        aimPoint?.JoinHud();
        aimPoint?.SetAcc(Stats.accuracy);
        scope?.JoinHud();
        Assembled();
    }

    /// <summary>Brings it up; called each time it is shown.</summary>
    public abstract void Reset();

    public abstract void FireDown();

    public abstract void FireUp();

    public abstract void ReloadClick();

    public abstract void ChangeClick();

    public abstract void AimClick();

    public abstract void ReleaseAim();

    /// <summary>Carries it for a run, and takes the controls away until <see cref="ReleaseRun"/> has raised it again.</summary>
    public abstract void SetRun();

    public abstract void ReleaseRun();

    /// <summary>Lowers it out of sight, and takes the controls away until <see cref="GetUp"/> has raised it again.</summary>
    public abstract void PutDown(bool isInjection);


    /// <summary>The end of an injection does not raise what the script has put down, nor the other way round.</summary>
    public abstract void GetUp(bool isInjection = false);

    /// <summary>The fight is over: lets go of trigger and aim, and starts no injection any more.</summary>
    public abstract void StandDown();

    public void ReloadEnd() => currentClipBullet = Math.Min(currentBullet, clipCapacity);

    /// <summary>Hides the model behind a scope. What was off before stays off afterwards.</summary>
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
    void FitMuzzle()
    {
        Muzzle = Node(MuzzleFlashNodeName) ?? Owner;
        var downTheBarrel = Quaternion.FromEuler(0, 90, 0);
        lightProj = new SceneObject("lightProjNode", Muzzle) { LocalRotation = downTheBarrel, Active = false };
        foreach (var light in Muzzle.GetAllBelow<Light>())
        {
            light.Owner.SetParent(lightProj, keepWorldPose: true);
            light.Owner.Active = true;
        }

        if (Parts.muzzleFlash?.Owner is not { } flash) return;
        flash.SetParent(Muzzle, keepWorldPose: false);
        flash.SetLayerBelow(Owner.Layer);
        (flash.LocalPosition, flash.LocalRotation, flash.LocalScale) = (Vector3.Zero, downTheBarrel, new Vector3(0.75f));
    }
}
