using System.Collections;

namespace Linxi.Game;

/// <summary>
/// The stage on which the menu shows a weapon or an item. What is shown slides in, turns slowly to and fro, spins by drag, and
/// comes closer on a click.
/// </summary>
public sealed class MenuTurntable : Component
{
    const float SlideSeconds = 0.8f, SlideFrom = 10, TurnBackSeconds = 1;
    const float DragSpeed = 0.05f, MaxSpeed = 5, Resistance = 1.6f;
    const float DegreesX = 0.7f, DegreesY = 0.35f, MaxPitch = 30;
    const float SwaySpeed = 0.45f, SwayEase = 1.5f;

    const float WeaponShadow = 0.75f, ItemShadow = 1.9f;

    // A weapon that sways comes nearer at one end, and so takes more room. Of a part that is held up, most is in the middle.
    const float SwayRoom = 1.1f, LongestPart = 2.2f, ResizeSpeed = 2;

    /// <summary>Turned by dragging.</summary>
    public SceneObject mount;

    /// <summary>Sways to and fro below the mount.</summary>
    public SceneObject sway;

    public BlobShadow shadow;

    /// <summary>The angle by which the model sways to either side.</summary>
    public float swayDegrees = 16;

    string item = "";
    SceneObject? model;
    Vector2 speed;
    float swayed, phase;
    int part = -1;

    /// <summary>Raised when the requested model has loaded, or failed with an error in its loader.</summary>
    public event Action? Settled;

    /// <summary>The stage behind the open page, or null.</summary>
    public static MenuTurntable? Current => Menu.INSTANCE?.mViews.Current?.GetBelow<MenuTurntable>();

    /// <summary>The loader of the weapon that is shown or still loading.</summary>
    public MenuWeaponLoader? loader { get => field.Alive(); private set; }

    public bool IsLoading { get; private set; }

    public bool IsSliding => mount.LocalPosition.X != 0;

    /// <summary>The parts and skins of the weapon that is shown.</summary>
    public MenuUpgradeGunShow? gunShow => model.Alive()?.Get<MenuUpgradeGunShow>();

    /// <summary>The scale at which the page leaves enough room for what is shown.</summary>
    float FittingScale
    {
        get
        {
            float length = gunShow is { IsShowingPart: true } ? LongestPart : Math.Max(shadow.Length, shadow.Size);
            return Math.Min(1, Owner.GetBelow<MenuStageCamera>()!.RoomWidth / (length * SwayRoom));
        }
    }

    /// <summary>Shows a weapon. An empty name clears the stage.</summary>
    public void Show(string weapon)
    {
        if (weapon == (loader?.weaponName ?? "") && item == "") return;
        part = -1;
        Clear();
        if (weapon == "") return;
        IsLoading = true;
        loader = MenuWeaponLoader.GetLoader(weapon);
        loader.loadEndDelegate = loaded => loaded.StartInstantiate();
        loader.loadFailedDelegate = _ => Settle();
        loader.instantiateEndDelegate = loaded => StartCoroutine(SlideIn(loaded));
        loader.Load();
    }

    /// <summary>Loads the weapon again after a failure.</summary>
    public void Retry()
    {
        string weapon = loader?.weaponName ?? "";
        Clear();
        Show(weapon);
    }

    public void ShowItem(string name)
    {
        if (name == item) return;
        Clear();
        item = name;
        if (PrefabResources.Get($"UI/gamemenu_{name}_shop") is { } template) Place(template.Copy(sway));
        Settle();
    }

    public void Drag(Vector2 delta)
    {
        speed += new Vector2(-delta.X, delta.Y) * DragSpeed;
        if (speed.Length() > MaxSpeed) speed *= MaxSpeed / speed.Length();
    }

    /// <summary>Moves the camera close and spins the weapon slowly, or moves back and turns it as it lay.</summary>
    public void SetClose(bool isClose)
    {
        Owner.GetBelow<MenuStageCamera>()?.IsClose = isClose;
        speed = isClose ? new(-1, 0) : Vector2.Zero;
        if (!isClose) TweenRotation.Begin(mount, TurnBackSeconds, Vector3.Zero).method = UITweener.Method.EaseInOut;
    }

    /// <summary>Shows one part of the weapon, or the whole with -1. A weapon that is still loading shows it on arrival.</summary>
    public void SelectPart(int chosen)
    {
        part = chosen;
        speed = Vector2.Zero;
        if (mount.LocalEuler != Vector3.Zero)
            TweenRotation.Begin(mount, TurnBackSeconds, Vector3.Zero).method = UITweener.Method.EaseInOut;
        if (part < 0) gunShow?.ResetAcc();
        else gunShow?.SetAcc(part);
    }

    /// <summary>Celebrates an upgrade with sparks and a camera shake.</summary>
    public void LandStar()
    {
        PrefabResources.Get("Effect/UpgradeSpark")!.Copy(null, mount.Parent!.Position);
        Owner.GetBelow<CameraShakeEffect>()?.StartShake(0.05f, 0.05f, 0, 0.04f, 5, 5);
    }

    /// <summary>Changes the skin with a burning edge. The caller saves the choice.</summary>
    public void ShowSkin(int level) => gunShow?.ShowSkin(level);

    /// <summary>Shows the whole weapon again, in its saved skin.</summary>
    public void Rest()
    {
        SelectPart(-1);
        if (gunShow is not { } shown) return;
        int chosen = ProfileGunData.GetGunData(shown.loader.weaponName).textureLevel;
        if (shown.Skin != chosen) shown.ShowSkin(chosen);
    }

    protected override void Step()
    {
        Spin();
        bool isAtRest = speed == Vector2.Zero && gunShow is not { IsShowingPart: true };
        swayed = Geometry.MoveTowards(swayed, isAtRest ? 1 : 0, Time.RealDelta * SwayEase);
        if (isAtRest) phase += Time.RealDelta * SwaySpeed;
        sway.LocalEuler = new(0, swayDegrees * swayed * MathF.Sin(phase * MathF.Tau / 4), 0);
        mount.LocalScale = new(Geometry.MoveTowards(mount.LocalScale.X, FittingScale, Time.RealDelta * ResizeSpeed));
        shadow.Owner.LocalScale = mount.LocalScale;
        shadow.Owner.LocalPosition = shadow.Owner.LocalPosition with { X = mount.LocalPosition.X };
        shadow.Owner.LocalEuler = new(0, 90 + mount.LocalEuler.Y + sway.LocalEuler.Y, 0);
    }

    protected override void Destroyed() => loader?.DestroyWeapon();

    void Spin()
    {
        if (speed == Vector2.Zero) return;
        var euler = mount.LocalEuler;
        float pitch = Math.Clamp(Geometry.Wrap180(euler.X) + speed.Y * DegreesY, -MaxPitch, MaxPitch);
        mount.LocalEuler = new(pitch, euler.Y + speed.X * DegreesX, 0);
        float length = speed.Length();
        speed *= Math.Max(length - Resistance * Time.RealDelta * Math.Min(length, 1), 0) / length;
    }

    void Clear()
    {
        loader?.DestroyWeapon();
        loader = null;
        model?.Destroy();
        model = null;
        item = "";
        speed = Vector2.Zero;
        IsLoading = false;
        shadow.Owner.Active = false;
    }

    // Waits for the skin, which another thread decodes, so that the slide doesn't stutter.
    IEnumerator SlideIn(MenuWeaponLoader loaded)
    {
        while (Graphics.IsWarmingUp) yield return null;
        if (loaded != loader) yield break;
        var weapon = loaded.weaponInstance!;
        weapon.SetParent(sway, keepWorldPose: false);
        weapon.Add(new MenuUpgradeGunShow { loader = loaded });
        Place(weapon);
        if (part >= 0) SelectPart(part);
        Settle();
    }

    void Place(SceneObject shown)
    {
        model = shown;
        shown.Active = true;
        shadow.Owner.Active = true;
        (shadow.Size, shadow.Length) = shown.Get<BoxCollider>() is { } weapon ? (WeaponShadow, weapon.Size.X) : (ItemShadow, 0);
        mount.LocalEuler = Vector3.Zero;
        mount.LocalScale = new(FittingScale);
        mount.LocalPosition = mount.LocalPosition with { X = SlideFrom };
        TweenPosition.Begin(mount, SlideSeconds, mount.LocalPosition with { X = 0 }).method = UITweener.Method.ExponentialOut;
    }

    void Settle()
    {
        IsLoading = false;
        Settled?.Invoke();
    }
}
