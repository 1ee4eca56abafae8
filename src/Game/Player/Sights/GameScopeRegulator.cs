namespace Linxi.Game;

/// <summary>The zoom dial of a scope, turned by dragging or the wheel. Dragged to the bottom, it leaves the scope.</summary>
public sealed class GameScopeRegulator : Component
{
    const float MinAngle = -10, MaxAngle = 30;
    const float DegreesPerUnit = 0.2f, UnitsPerNotch = 20;
    const float ZoomRate = 5;

    static GameScopeRegulator? shown;

    public Label zoomRateLabel;
    public Sprite regSprite;
    public SceneObject regTrans;
    public GameCameraTouchPad touchpad;

    float maxZoom = 10;
    float angle = MaxAngle;

    /// <summary>While a dial is shown, the mouse wheel zooms instead of changing the weapon.</summary>
    public static bool CapturesWheel => shown != null;

    public bool enableControl { get; set; }

    public float targetZoomRate => float.Lerp(1, maxZoom, (angle - MinAngle) / (MaxAngle - MinAngle));

    float TargetFov => GameCameraController.FovAt(targetZoomRate);

    static Camera SceneCamera => GameCameraController.INSTANCE!.sceneCamera;

    public static GameScopeRegulator? Create(GameScopeAbs scope, float maxZoom, float dist)
    {
        if (PrefabResources.Get("UI/ScopeRegulator")?.Copy(scope.Owner).Get<GameScopeRegulator>() is not { } dial) return null;
        dial.maxZoom = maxZoom;
        dial.regSprite.Owner.LocalPosition = new Vector3(dist, 0, 0);
        dial.zoomRateLabel.Owner.LocalPosition = new Vector3(dist + 15, -6, 0);
        dial.TurnTo(MaxAngle);
        return dial;
    }

    public void OnDrag(Vector2 delta)
    {
        if (enableControl) TurnTo(angle + delta.Y * DegreesPerUnit);
    }

    /// <summary>Takes over the field of view, at the last zoom chosen.</summary>
    public void ResetRegulator()
    {
        enableControl = true;
        if (angle <= MinAngle) TurnTo(MaxAngle);
        SceneCamera.FieldOfView = TargetFov;
    }

    protected override void Created() => touchpad.onDrag += OnDrag;

    protected override void Enabled() => shown = this;

    protected override void Disabled()
    {
        if (shown == this) shown = null;
    }

    protected override void Step()
    {
        if (!enableControl || GameWeapon.Current is not { isAimed: true } weapon) return;

        // The wheel stops a notch above the bottom: there it would leave the scope, and the next notch change the weapon.
        const float Notch = UnitsPerNotch * DegreesPerUnit;
        if (Input.Wheel != 0) TurnTo(Math.Max(angle + Input.Wheel * Notch, MinAngle + Notch));

        if (angle > MinAngle)
        {
            SceneCamera.FieldOfView = float.Lerp(SceneCamera.FieldOfView, TargetFov, ZoomRate * Time.RealDelta);
            return;
        }
        enableControl = false;
        weapon.AimClick();
    }

    void TurnTo(float wanted)
    {
        angle = Math.Clamp(wanted, MinAngle, MaxAngle);
        regTrans.LocalEuler = new Vector3(0, 0, angle);
        zoomRateLabel.Text = $"{targetZoomRate:F1}X";
    }
}
