namespace Linxi.Game;

/// <summary>Shows a weapon's model. It slides in, spins by drag, and comes closer on a click.</summary>
public sealed class MenuTurntable : Component
{
    const float SlideSeconds = 0.8f, SlideFrom = 10;
    const float DragSpeed = 0.05f, MaxSpeed = 5, Resistance = 1.6f;
    const float DegreesX = 0.7f, DegreesY = 0.35f, MaxPitch = 30;

    const float ZoomSeconds = 0.6f;
    static readonly Vector3 Closer = new(0.45f, 0.1f, 1.6f);

    // In units of the view, which is 6.5 wide.
    const float WideAspect = 16 / 9f;
    const float LongGun = 3.3f, Pistol = 2.4f;

    /// <summary>The model hangs here, with its muzzle to the left.</summary>
    public SceneObject mount;

    /// <summary>Moved towards the model for a closer look.</summary>
    public SceneObject gunCamera;

    MenuWeaponLoader? loader;
    Vector3 farPosition;
    Vector2 speed;

    /// <summary>An empty name clears it.</summary>
    public void Show(string weapon)
    {
        if (loader.Alive()?.weaponName == weapon) return;
        loader.Alive()?.Owner.Destroy();
        loader = null;
        speed = Vector2.Zero;
        if (weapon == "") return;
        loader = MenuWeaponLoader.GetLoader(weapon);
        loader.loadEndDelegate = SlideIn;
        loader.Load();
    }

    /// <summary>A closer look begins with a slow spin, and ends with the weapon as it lay.</summary>
    public void SetClose(bool isClose)
    {
        var place = farPosition + (isClose ? Closer : Vector3.Zero);
        TweenPosition.Begin(gunCamera, ZoomSeconds, place).method = UITweener.Method.EaseInOut;
        speed = isClose ? new(-1, 0) : Vector2.Zero;
        if (!isClose) TweenRotation.Begin(mount, ZoomSeconds, Vector3.Zero).method = UITweener.Method.EaseInOut;
    }

    public void Drag(Vector2 delta)
    {
        speed += new Vector2(-delta.X, delta.Y) * DragSpeed;
        if (speed.Length() > MaxSpeed) speed *= MaxSpeed / speed.Length();
    }

    protected override void Created() => farPosition = gunCamera.LocalPosition;

    protected override void Step()
    {
        if (speed == Vector2.Zero) return;
        var euler = mount.LocalEuler;
        float pitch = Math.Clamp(Geometry.Wrap180(euler.X) + speed.Y * DegreesY, -MaxPitch, MaxPitch);
        mount.LocalEuler = new(pitch, euler.Y + speed.X * DegreesX, 0);
        float length = speed.Length();
        speed *= Math.Max(length - Resistance * Time.RealDelta * Math.Min(length, 1), 0) / length;
    }

    protected override void Destroyed() => loader.Alive()?.Owner.Destroy();

    void SlideIn(MenuWeaponLoader loaded)
    {
        if (loaded.weaponInstance is not { } model) return;
        model.SetParent(mount, keepWorldPose: false);
        model.LocalEuler = new(0, -90, 0);
        mount.LocalEuler = Vector3.Zero;
        mount.LocalScale = Vector3.One;
        model.Active = true;
        // It turns about its middle.
        float length = 2 * Math.Abs(mount.ToLocal((model.Find("muzzle") ?? model).Position).X);
        bool isPistol = ProfileGunConfigs.GetGunType(loaded.weaponName) == GunType.Pistol;

        // A narrow window leaves it less room beside the slots.
        float narrowness = Math.Max(0, WideAspect - Screen.Aspect);
        if (length > 0) mount.LocalScale = new((isPistol ? Pistol : LongGun) * (1 - narrowness / 2) / length);
        var rest = mount.LocalPosition with { X = narrowness };
        mount.LocalPosition = rest with { X = SlideFrom };
        var slide = TweenPosition.Begin(mount, SlideSeconds, rest);
        slide.method = UITweener.Method.DampOut;
        slide.dampShakTimes = 0;
    }
}
