/*
 * Chains four full-screen passes: the bright parts of Image go into blurA, are blurred into blurB
 * and back into blurA, and are then added onto Image. Created builds the passes, which enabling
 * and disabling the component switches, and Set feeds their materials.
 */
namespace Linxi.Game;

/// <summary>The bloom pass: while it is on, bright areas bleed into their surroundings.</summary>
public sealed class CGlowScript : Component
{
    const int Fraction = 4;

    readonly RenderTarget blurA = new(1, 1, hasDepth: false), blurB = new(1, 1, hasDepth: false);
    readonly Material bright = Glow("bright"), across = Glow("blur"), down = Glow("blur"), add = Glow("add");
    Camera[] passes = [];

    /// <summary>The image that glows.</summary>
    public RenderTarget Image { get; init; } = null!;

    public void Set(in BloomItem glow)
    {
        across.SetFloat("_BlurSpread", glow.blurSpread);
        down.SetFloat("_BlurSpread", glow.blurSpread);
        add.SetFloat("_GlowMultiplier", glow.multiplier);
        // The filter gets the colour's complement: a red part of 0.8 arrives as 0.2.
        bright.SetVector("_FilterColor", Vector4.One - glow.color.Vector);
    }

    protected override void Created()
    {
        down.SetVector("_Direction", Vector4.UnitY);
        // The order of adding is the order of running, and each pass reads what the one before it
        // wrote.
        passes =
        [
            ImagePass.Add(Owner, Image, blurA, bright), ImagePass.Add(Owner, blurA, blurB, across),
            ImagePass.Add(Owner, blurB, blurA, down), ImagePass.Add(Owner, blurA, Image, add),
        ];
    }

    protected override void Enabled() => Switch(on: true);

    protected override void LateStep()
    {
        // Follows the size of Image, so 1920 by 1080 is blurred at 480 by 270.
        blurA.Resize(Image.Width / Fraction, Image.Height / Fraction);
        blurB.Resize(blurA.Width, blurA.Height);
    }

    protected override void Disabled()
    {
        Switch(on: false);
        blurA.Dispose();
        blurB.Dispose();
    }

    static Material Glow(string pass) => new(Shader.Find("glow/" + pass));

    void Switch(bool on)
    {
        foreach (var pass in passes)
            pass.On = on;
    }
}
