namespace Linxi.Game;

/// <summary>The tunnel view of a scope: a sharp disc, blurred all round. Its radius is in grid cells of the screen.</summary>
public sealed class AimHighEffect(Material material) : AbsEffect(CEffect.AimHigh, material)
{
    const string Amp = "_Amp", Radius = "_Radius";
    const float Softness = 0.05f;

    float currentAmp = 0.2f, currentRadius = 6;
    Vector4 ampAtFade;

    public override void SetFloat(string name, float value)
    {
        if (name == Amp) currentAmp = value;
        if (name == Radius) currentRadius = value;
    }

    public override void OnStart()
    {
        state = EffectState.Show;
        mat.SetVector(Radius, new(currentRadius, 0, Softness, 1));
        Update(0, 0);
    }

    // The window's aspect ratio may change meanwhile.
    public override void Update(float deltaTime, float timeSinceLoad)
    {
        var (width, height) = ScreenEffect.Cells;
        mat.SetVector(Amp, new(currentAmp, 1f / width, 1f / height, 1));
    }

    public override void OnFadeOutStart()
    {
        state = EffectState.Dismiss;
        ampAtFade = mat.GetVector(Amp);
    }

    public override void OnFadeOutUpdate(float t) => mat.SetVector(Amp, ampAtFade with { X = (1 - t) * ampAtFade.X });
}
