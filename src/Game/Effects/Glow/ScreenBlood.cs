namespace Linxi.Game;

/// <summary>A pane before the eye, down which blood runs. It refracts the image. There is none with blood switched off.</summary>
public sealed class ScreenBlood : Component
{
    const int Fraction = 2;
    const float DryingSeconds = 2;

    public Material bloodMat;

    /// <summary>The seconds after which the pane is clear again.</summary>
    public float duration = float.PositiveInfinity;

    // A copy of the image, since the pane cannot read the image into which it is drawn.
    readonly RenderTarget behind = new(1, 1, hasDepth: false);
    Material? running;
    float seconds;

    protected override void Started()
    {
        if (Profile.isNoBlood || ScreenEffect.INSTANCE?.dynamicResolution.Target is not { } image) return;
        running = new(Assets.Get<Material>(bloodMat.Name + Profile.RiverCrabString) ?? bloodMat);
        LateStep();
        ImagePass.Add(Owner, image, behind, new(Shader.Find("glow/copy")));
        ImagePass.Add(Owner, behind, image, running);
    }

    protected override void Enabled() => seconds = 0;

    protected override void LateStep()
    {
        if (ScreenEffect.INSTANCE?.dynamicResolution.Target is not { } image) return;
        behind.Resize(image.Width / Fraction, image.Height / Fraction);
        running?.SetFloat("_Seconds", seconds += Time.Delta);
        running?.SetFloat("_Thickness", Math.Clamp((duration - seconds) / DryingSeconds, 0, 1));
    }

    protected override void Destroyed() => behind.Dispose();
}
