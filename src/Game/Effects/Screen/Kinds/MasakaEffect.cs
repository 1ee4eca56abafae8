/*
 * Animates the root of the block count, which Write squares for the material. Update lowers the
 * root to its minimum and then stops writing. The fade raises it again from the value stored in
 * OnFadeOutStart.
 */
namespace Linxi.Game;

/// <summary>A mosaic whose blocks grow.</summary>
public sealed class MasakaEffect(Material material) : AbsEffect(CEffect.Masaka, material)
{
    // The number of blocks across, which is the square of the values below.
    const string Number = "_Number";
    const float Finest = 32, Coarsest = 5, Faded = 31, Rate = 31;

    float root, rootAtFade;

    public override void OnStart()
    {
        state = EffectState.Showing;
        Write(root = Finest);
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        if (state != EffectState.Showing) return;
        // At scale 1 this takes about 0.87 seconds, while the count falls from 1024 to 25.
        root = Math.Max(root - Rate * deltaTime * subEnterTimeScale, Coarsest);
        if (root == Coarsest) state = EffectState.Show;
        Write(root);
    }

    public override void OnFadeOutStart() => rootAtFade = MathF.Sqrt(mat.GetFloat(Number));

    public override void OnFadeOutUpdate(float t) => Write(float.Lerp(rootAtFade, Faded, t));

    void Write(float value) => mat.SetFloat(Number, value * value);
}
