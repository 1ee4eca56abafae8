namespace Linxi.Game;

/// <summary>NOMESH lets the cameras draw straight into the window; the others are sizes of their shared picture.</summary>
public enum ScreenQuality { NOMESH, Low, Middle, High }

/// <summary>
/// Shows the mission's cameras through one screen effect at a time, in a single pass. It is on from the start, so the
/// picture never changes its path in a fight, and it runs on real time.
/// </summary>
public sealed class ScreenEffect : Component
{
    const int LeastCellsAcross = 25, LeastCellsUp = 15;
    const float UsualExitTime = 0.1f;

    public ScreenQuality targetQuality = ScreenQuality.High;
    public ScaledPicture picture;
    public Material normalMat, singleDarkMat, aimHighMat, slomo3Mat, screenNoise1Mat, shieldAdvanceMat;

    EffectStack stack;

    public static ScreenEffect? INSTANCE { get => field.Alive(); private set; }

    /// <summary>The window in square cells, by which the kinds measure their rings and discs.</summary>
    public static (int Width, int Height) Cells =>
        LeastCellsAcross * Screen.Height / Screen.Width is var up && up < LeastCellsUp
            ? (LeastCellsUp * Screen.Width / Screen.Height, LeastCellsUp)
            : (LeastCellsAcross, up);

    public ScreenQuality quality { get; private set; }
    public AbsEffect currentEffect => stack.Current;
    public CEffect PeekEffect => stack.Top;
    public IReadOnlyList<Camera> includeCams => picture.Cameras;

    public AbsEffect GetEffect(CEffect type) => stack[type];

    public void PushEffect(CEffect push, float preExitTime = UsualExitTime, float currentEnterTimeScale = 1,
        params ReadOnlySpan<CScreenValue?> screenValue)
    {
        if (quality == ScreenQuality.NOMESH) ChangeQuality(targetQuality);
        stack.Push(push, preExitTime, currentEnterTimeScale, screenValue);
    }

    public void PopEffect(CEffect pop, float currentExitTime = UsualExitTime, float nextEnterTimeScale = 1) =>
        stack.Pop(pop, currentExitTime, nextEnterTimeScale);

    /// <summary>Fades to a kind without touching the stack.</summary>
    public void ChangeEffect(CEffect type, float exitTime = UsualExitTime, float enterTimeScale = 1) =>
        stack.Change(type, exitTime, enterTimeScale);

    /// <summary>Reaches the kind whether or not it is on the stack.</summary>
    public void SetEffectParams(CEffect type, params ReadOnlySpan<CScreenValue?> screenValue) => stack.Give(type, screenValue);

    public void ClearStackEffect() => stack.Clear();

    public void ChangeQuality(ScreenQuality to)
    {
        Log.Info($"Change quality {to}");
        quality = to;
        picture.Share = to switch { ScreenQuality.Low => 0.7f, ScreenQuality.Middle => 0.86f, _ => 1 };
        picture.On = to != ScreenQuality.NOMESH;
    }

    public void IncludeCamera(params ReadOnlySpan<Camera?> cams)
    {
        foreach (var camera in cams)
            if (camera.Alive() is { } living) picture.Include(living);
    }

    public void ExcludeCamera(params ReadOnlySpan<Camera?> cams)
    {
        foreach (var camera in cams)
            if (camera != null) picture.Exclude(camera);
    }

    public void ExcludeAllCamera() => ExcludeCamera([.. includeCams]);

    protected override void Created()
    {
        INSTANCE = this;

        // Scripted views switch the hero off, and still need their picture shown.
        Owner.SetParent(null, keepWorldPose: false);
        stack = new EffectStack(Make);
        picture.Material = currentEffect.mat;
        ChangeQuality(targetQuality);
        foreach (var kind in Enum.GetValues<CEffect>())
            Graphics.PrepareBackdrop(stack[kind].mat);
    }

    protected override void Step()
    {
        if (quality == ScreenQuality.NOMESH) return;
        stack.Advance(Time.RealDelta, (float)Time.Real);
        picture.Material = currentEffect.mat;
    }

    AbsEffect Make(CEffect kind, EffectStack owner) => kind switch
    {
        CEffect.SingleDark => new SingleDarkEffect(singleDarkMat),
        CEffect.AimHigh => new AimHighEffect(aimHighMat),
        CEffect.Slomo3 => new Slomo3Effect(slomo3Mat, owner),
        CEffect.ScreenNoise1 => new ScreenNoise1Effect(screenNoise1Mat),
        CEffect.ShieldAdvance => new ShieldAdvanceEffect(shieldAdvanceMat),
        _ => new NoEffect(kind, normalMat),
    };
}
