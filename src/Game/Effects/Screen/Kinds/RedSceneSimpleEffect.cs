/*
 * Runs in two phases, told apart by state. While it is Showing, Update raises control; once
 * control is full, Update only passes time to the bands. OnStart goes back to the first phase.
 */
namespace Linxi.Game;

/// <summary>Calm red sight. A band tears now and then.</summary>
public sealed class RedSceneSimpleEffect : AbsEffect
{
    const string Control = "_Control";
    const float Full = 1.38f, Rate = 20;

    readonly TornBands bands;
    float control;

    public RedSceneSimpleEffect(Material material) : base(CEffect.RedSceneEffectSimple, material) =>
        bands = new(mat, () => 0) { MinPause = 10, MaxPause = 20 };

    public override IEnumerable<(string Name, Action Run)> DebugActions => [.. base.DebugActions, ("Dither", bands.Dither)];

    public override void OnStart()
    {
        state = EffectState.Showing;
        mat.SetFloat(Control, control = 0);
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        if (state == EffectState.Show)
        {
            bands.Update(deltaTime);
            return;
        }
        // At 20 a second, 1.38 is reached in about 0.07 seconds. The cap makes the equality below
        // hold.
        mat.SetFloat(Control, control = Math.Min(control + Rate * deltaTime, Full));
        if (control == Full) state = EffectState.Show;
    }

    public override void OnFadeOutUpdate(float t) => mat.SetFloat(Control, (1 - t) * Full);
}
