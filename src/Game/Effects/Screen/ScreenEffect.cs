namespace Linxi.Game;

/// <summary>NOMESH lets the cameras render directly to the window; the others are scales of their shared render target.</summary>
public enum ScreenQuality { NOMESH, Low, Middle, High }

/// <summary>
/// Post-processing of the mission's cameras: one screen effect at a time, in a single pass, on real time. It is always
/// enabled, so that the render path never changes in a fight.
/// </summary>
public sealed partial class ScreenEffect : Component
{
    const int MinColumns = 25, MinRows = 15;
    const float DefaultExitTime = 0.1f, QuietSeconds = 8;

    /// <summary>The enter time scale that fades an effect in five times as fast as usual.</summary>
    public const float EnterDefaultTimeScale = 0.2f;

    const float LowScale = 0.7f, MiddleScale = 0.86f;

    public ScreenQuality targetQuality = ScreenQuality.High;
    public DynamicResolution dynamicResolution;

    /// <summary>Whether the cameras render directly to the window after some seconds without an effect.</summary>
    public bool autoDisable;

    // The effects that any mission can show. Missions prepare the others that they use.
    static readonly CEffect[] Common =
        [CEffect.NoEffect, CEffect.SingleDark, CEffect.AimHigh, CEffect.Slomo3, CEffect.ScreenNoise1, CEffect.ShieldAdvance];

    readonly EffectStack stack = new();
    readonly DepthTexture depth = new();
    float quietTime;

    public static ScreenEffect? INSTANCE { get => field.Alive(); private set; }

    /// <summary>The window as a grid of square cells, the unit of the effects' rings and discs.</summary>
    public static (int Width, int Height) Cells =>
        MinColumns * Screen.Height / Screen.Width is var rows && rows < MinRows
            ? (MinRows * Screen.Width / Screen.Height, MinRows)
            : (MinColumns, rows);

    public static int EffectNum { get; } = Enum.GetValues<CEffect>().Length;

    public ScreenQuality quality { get; private set; }
    public AbsEffect currentEffect => stack.Current;
    public CEffect PeekEffect => stack.Top;
    public IReadOnlyList<Camera> includeCams => dynamicResolution.Cameras;

    public static float ExitDefaultTime(CEffect type) => ScreenEffectTable.ExitTime(type);

    public AbsEffect GetEffect(CEffect type) => stack[type];

    public void PushEffect(CEffect push, float preExitTime = DefaultExitTime, float currentEnterTimeScale = 1,
        params ReadOnlySpan<CScreenValue?> screenValue)
    {
        SwitchOn();
        stack.Push(push, preExitTime, currentEnterTimeScale, screenValue);
    }

    public void PopEffect(CEffect pop, float currentExitTime = DefaultExitTime, float nextEnterTimeScale = 1) =>
        stack.Pop(pop, currentExitTime, nextEnterTimeScale);

    /// <summary>Fades to an effect without changing the stack.</summary>
    public void ChangeEffect(CEffect type, float exitTime = DefaultExitTime, float enterTimeScale = 1) =>
        stack.Change(type, exitTime, enterTimeScale);

    /// <summary>Sets parameters of an effect, whether or not it is on the stack.</summary>
    public void SetEffectParams(CEffect type, params ReadOnlySpan<CScreenValue?> screenValue) =>
        stack.SetParams(type, screenValue);

    public void SetFloat(CEffect type, string name, float value) => stack[type].SetFloat(name, value);

    public void SetAction(CEffect type, string name, Action act) => stack[type].SetAction(name, act);

    /// <summary>Shows an effect at once, with these parameters, if it lies at the bottom of the stack.</summary>
    public void ReplayEffect(CEffect push, params ReadOnlySpan<CScreenValue?> screenValue)
    {
        SwitchOn();
        stack.Replay(push, screenValue);
    }

    public void ClearStackEffect() => stack.Clear();

    /// <summary>Compiles the shaders of a kind that a mission may show, so that its first use doesn't stall a frame.</summary>
    public void Prepare(params ReadOnlySpan<CEffect> types)
    {
        foreach (var type in types)
            foreach (var material in stack[type].Materials)
                foreach (bool bends in new[] { false, true })
                {
                    var drawn = new Material(material);
                    drawn.SetTexture(AbsEffect.AirTexture, AirFor(type, bends));
                    Graphics.WarmUpBackdrop(drawn);
                }
    }

    /// <summary>Moves the focus to a point in the world; what is nearer or farther blurs.</summary>
    /// <param name="range">The depth of the zone that stays sharp.</param>
    public void FocusPosition(Vector3 p, float duration, float range)
    {
        if (includeCams.FirstOrDefault()?.Owner is not { } camera) return;
        SetEffectParams(CEffect.ScreenDepth, new CScreenFloat("toDepth", Vector3.Dot(p - camera.Position, camera.Forward)),
            new CScreenFloat("duration", duration), new CScreenFloat("focusRange", range));
        if (currentEffect.type == CEffect.ScreenDepth)
        {
            currentEffect.OnStart();
            return;
        }
        ClearStackEffect();
        PushEffect(CEffect.ScreenDepth);
    }

    /// <summary>
    /// The point in the world that appears at a position of the image, as fractions from its lower left corner.
    /// </summary>
    public Vector3 getPosition(float percentX, float percentY) =>
        includeCams.FirstOrDefault()?.ViewportToWorld(new(percentX, percentY, 1)) ?? Owner.Position;

    public void ChangeQuality(ScreenQuality to)
    {
        Log.Info($"Change quality {to}");
        quality = to;
        quietTime = 0;
        dynamicResolution.Scale = to switch { ScreenQuality.Low => LowScale, ScreenQuality.Middle => MiddleScale, _ => 1 };
        dynamicResolution.On = to != ScreenQuality.NOMESH;
        if (to == ScreenQuality.NOMESH) DisableBloom();
        currentEffect.OnChangeQuality();
    }

    public void IncludeCamera(params ReadOnlySpan<Camera?> cams)
    {
        foreach (var camera in cams)
            if (camera.Alive() is { } existing) dynamicResolution.Include(existing);
    }

    public void ExcludeCamera(params ReadOnlySpan<Camera?> cams)
    {
        foreach (var camera in cams)
            if (camera != null) dynamicResolution.Exclude(camera);
    }

    /// <summary>Makes an included camera the first, whose view the air effects and the focus follow.</summary>
    public void TopCamera(Camera camera)
    {
        if (!dynamicResolution.Cameras.Remove(camera)) return;
        dynamicResolution.Cameras.Insert(0, camera);
    }

    public void ExcludeAllCamera() => ExcludeCamera([.. includeCams]);

    protected override void Created()
    {
        INSTANCE = this;

        // Scripted cameras deactivate the hero, and still need post-processing.
        Owner.SetParent(null, keepWorldPose: false);
        dynamicResolution.Material = currentEffect.mat;
        ChangeQuality(targetQuality);
        CreateAirCamera();
        Prepare(Common);
    }

    protected override void Step()
    {
        if (quality == ScreenQuality.NOMESH) return;
        quietTime = stack.IsInUse ? 0 : quietTime + Time.RealDelta;
        if (autoDisable && quietTime >= QuietSeconds)
        {
            ChangeQuality(ScreenQuality.NOMESH);
            return;
        }
        stack.Advance(Time.RealDelta, (float)Time.Real);
        dynamicResolution.Material = currentEffect.mat;
        UpdateBloom();
    }

    protected override void LateStep()
    {
        UpdateAir();
        UpdateDepth();
    }

    protected override void Destroyed()
    {
        tmpAirEffectTexture.Dispose();
        stillAir.Dispose();
        depth.Dispose();
    }

    void SwitchOn()
    {
        if (quality == ScreenQuality.NOMESH) ChangeQuality(targetQuality);
    }

    // The weapon's camera clears the depth that the level's has drawn, so it is copied while something needs it.
    void UpdateDepth()
    {
        bool isNeeded = currentEffect.type == CEffect.ScreenDepth;
        foreach (var camera in dynamicResolution.Cameras)
        {
            camera.DepthCopy = isNeeded && camera.Clear == CameraClear.Sky ? depth : null;
            if (camera.DepthCopy == null) continue;
            currentEffect.mat.SetTexture("_DepthTex", depth);
            currentEffect.mat.SetVector("_DepthPlanes", new(camera.Near, camera.Far, 0, 0));
        }
    }
}
