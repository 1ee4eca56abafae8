/*
 * Show turns away hits at maxDist or beyond before a splash is made, and does nothing when Make
 * returns null. Splash then places, turns and sizes it, and calls Grow last to start the base
 * class's tweens.
 */
namespace Linxi.Game;

/// <summary>The splash on the screen when an enemy is shot close by: the nearer, the larger.</summary>
public sealed class ZombieAttackedBlood : BloodOverlay
{
    const float startScale = 0.1f, minScale = 0.5f, maxScale = 1.5f;
    const float minDist = 1.5f, maxDist = 6;
    const float uiRange = 0.75f;

    public UITweener posTweener;
    public SceneObject sprite1Trans, sprite2Trans;

    public static void Show(string path, float hitPointDist)
    {
        if (hitPointDist < maxDist) Make<ZombieAttackedBlood>(path)?.Splash(hitPointDist);
    }

    void Splash(float distance)
    {
        var chance = Rng.Looks;
        // Distances up to minDist count as 0. At 3.75 farness is 0.5, so the size is 1, give or
        // take 0.5.
        float farness = Math.Max(distance - minDist, 0) / (maxDist - minDist);
        float size = float.Lerp(maxScale, minScale, farness) + chance.Range(-0.5f, 0.5f);
        var field = new Vector3(InterfaceCamera.Size, 0) * uiRange;
        Owner.LocalPosition = field * new Vector3(chance.Range(-0.5f, 0.5f), chance.Range(-0.5f, 0.5f), 0);
        sprite1Trans.LocalEuler = new Vector3(0, 0, chance.Range(0f, 360f));
        sprite2Trans.LocalEuler = new Vector3(0, 0, chance.Range(0f, 360f));
        posTweener.Replay();
        Grow(new Vector2(startScale), new Vector2(size));
    }
}
