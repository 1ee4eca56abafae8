namespace Linxi.Game;

/// <summary>The disc of a scope, with a bent glass edge.</summary>
public sealed class AimHighEffect1(Material material) : AbsEffect(CEffect.AimHigh1, material)
{
    const string Amp = "_Amp", Control = "_Control";
    const float Rate = 3;

    float amp;

    public override void OnStart()
    {
        state = EffectState.Showing;
        mat.SetVector("_Radius", new(6, 7, 0.05f, 1));
        Write(0);

        // The radii at which the glass begins to bend, bends most, and ends.
        var radii = mat.GetVector(Control);
        mat.SetVector("_CaluculateValues",
            new(radii.Z * ((radii.Z - radii.Y) * 1.5f + 1), radii.W * ((radii.W - radii.Z) * -0.4f + 1), 0, 0));
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        if (state == EffectState.Showing) amp = Math.Min(amp + Rate * deltaTime * subEnterTimeScale, 1);
        if (state == EffectState.Showing && amp == 1) state = EffectState.Show;
        Write(amp);
    }

    public override void OnFadeOutStart() => state = EffectState.Dismiss;

    public override void OnFadeOutUpdate(float t) => Write((1 - t) * amp);

    // The window's aspect ratio may change meanwhile.
    void Write(float value)
    {
        var (width, height) = ScreenEffect.Cells;
        amp = value;
        mat.SetVector(Amp, new(amp, 1f / width, 1f / height, 1));
        mat.SetVector(Control, mat.GetVector(Control) with { X = Screen.Aspect });
    }
}
