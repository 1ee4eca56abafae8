namespace Linxi.Game;

/// <summary>NOMESH lets the cameras render directly to the window; the others are scales of their shared render target.</summary>
public enum ScreenQuality { NOMESH, Low, Middle, High }

/// <summary>
/// Post-processing of the mission's cameras: one screen effect at a time, in a single pass, on real time. It is always
/// enabled, so that the render path never changes in a fight.
/// </summary>
public sealed class ScreenEffect : Component
{
    const int MinColumns = 25, MinRows = 15;
    const float DefaultExitTime = 0.1f;
    const float LowScale = 0.7f, MiddleScale = 0.86f;

    public ScreenQuality targetQuality = ScreenQuality.High;
    public DynamicResolution dynamicResolution;
    public Material normalMat, singleDarkMat, aimHighMat, slomo3Mat, screenNoise1Mat, shieldAdvanceMat;

    EffectStack stack;

    public static ScreenEffect? INSTANCE { get => field.Alive(); private set; }

    /// <summary>The window as a grid of square cells, the unit of the effects' rings and discs.</summary>
    public static (int Width, int Height) Cells =>
        MinColumns * Screen.Height / Screen.Width is var rows && rows < MinRows
            ? (MinRows * Screen.Width / Screen.Height, MinRows)
            : (MinColumns, rows);

    public ScreenQuality quality { get; private set; }
    public AbsEffect currentEffect => stack.Current;
    public CEffect PeekEffect => stack.Top;
    public IReadOnlyList<Camera> includeCams => dynamicResolution.Cameras;

    public AbsEffect GetEffect(CEffect type) => stack[type];

    public void PushEffect(CEffect push, float preExitTime = DefaultExitTime, float currentEnterTimeScale = 1,
        params ReadOnlySpan<CScreenValue?> screenValue)
    {
        if (quality == ScreenQuality.NOMESH) ChangeQuality(targetQuality);
        stack.Push(push, preExitTime, currentEnterTimeScale, screenValue);
    }

    public void PopEffect(CEffect pop, float currentExitTime = DefaultExitTime, float nextEnterTimeScale = 1) =>
        stack.Pop(pop, currentExitTime, nextEnterTimeScale);

    /// <summary>Fades to an effect without changing the stack.</summary>
    public void ChangeEffect(CEffect type, float exitTime = DefaultExitTime, float enterTimeScale = 1) =>
        stack.Change(type, exitTime, enterTimeScale);

    /// <summary>Works whether or not the effect is on the stack.</summary>
    public void SetEffectParams(CEffect type, params ReadOnlySpan<CScreenValue?> screenValue) =>
        stack.SetParams(type, screenValue);

    public void ClearStackEffect() => stack.Clear();

    public void ChangeQuality(ScreenQuality to)
    {
        Log.Info($"Change quality {to}");
        quality = to;
        dynamicResolution.Scale = to switch { ScreenQuality.Low => LowScale, ScreenQuality.Middle => MiddleScale, _ => 1 };
        dynamicResolution.On = to != ScreenQuality.NOMESH;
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

    public void ExcludeAllCamera() => ExcludeCamera([.. includeCams]);

    protected override void Created()
    {
        INSTANCE = this;

        // Scripted cameras deactivate the hero, and still need post-processing.
        Owner.SetParent(null, keepWorldPose: false);
        stack = new EffectStack(Create);
        dynamicResolution.Material = currentEffect.mat;
        ChangeQuality(targetQuality);
        foreach (var kind in Enum.GetValues<CEffect>())
            Graphics.WarmUpBackdrop(stack[kind].mat);
    }

    protected override void Step()
    {
        if (quality == ScreenQuality.NOMESH) return;
        stack.Advance(Time.RealDelta, (float)Time.Real);
        dynamicResolution.Material = currentEffect.mat;
    }

    AbsEffect Create(CEffect kind, EffectStack owner) => kind switch
    {
        CEffect.SingleDark => new SingleDarkEffect(singleDarkMat),
        CEffect.AimHigh => new AimHighEffect(aimHighMat),
        CEffect.Slomo3 => new Slomo3Effect(slomo3Mat, owner),
        CEffect.ScreenNoise1 => new ScreenNoise1Effect(screenNoise1Mat),
        CEffect.ShieldAdvance => new ShieldAdvanceEffect(shieldAdvanceMat),
        _ => new NoEffect(kind, normalMat),
    };
}
