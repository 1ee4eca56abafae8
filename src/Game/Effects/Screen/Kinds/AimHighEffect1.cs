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
        mat.SetVector(Control, radii with { X = Screen.Aspect });
        mat.SetVector("_CaluculateValues",
            new(radii.Z * ((radii.Z - radii.Y) * 1.5f + 1), radii.W * ((radii.W - radii.Z) * -0.4f + 1), 0, 0));
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        if (state != EffectState.Showing) return;
        Write(Math.Min(amp + Rate * deltaTime * subEnterTimeScale, 1));
        if (amp == 1) state = EffectState.Show;
    }

    public override void OnFadeOutStart() => state = EffectState.Dismiss;

    public override void OnFadeOutUpdate(float t) => Write((1 - t) * amp);

    void Write(float value)
    {
        var (width, height) = ScreenEffect.Cells;
        amp = value;
        mat.SetVector(Amp, new(amp, 1f / width, 1f / height, 1));
    }
}
