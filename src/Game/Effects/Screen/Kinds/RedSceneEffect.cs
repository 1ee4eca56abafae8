/*
 * Leaves the tearing to TornBands, which gets the same material and a source of random values from
 * -20 to 20, and itself writes only the strength _Control, which is 5 from the start and sinks to
 * 0 in the fade.
 */
namespace Linxi.Game;

/// <summary>Red sight with torn bands and split colours. It runs on game time.</summary>
public sealed class RedSceneEffect : AbsEffect
{
    const string Control = "_Control";
    const float Full = 5, BandsAfterHit = 20;

    readonly TornBands bands;

    public RedSceneEffect(Material material) : base(CEffect.RedScene, material) =>
        bands = new(mat, () => Rng.Cosmetic.Range(-20, 20));

    public override IEnumerable<(string Name, Action Run)> DebugActions =>
        [.. base.DebugActions, ("Dither", bands.Dither), ("Hit", Hit)];

    public void Hit() => bands.Hit(longer: BandsAfterHit);

    public override void OnStart()
    {
        bands.Restart();
        mat.SetFloat(Control, Full);
    }

    public override void Update(float deltaTime, float timeSinceLoad) => bands.Update(Time.Delta);

    public override void OnFadeOutUpdate(float t) => mat.SetFloat(Control, (1 - t) * Full);
}
