/*
 * Puts a splash at a random place and angle on the HUD, sized by the distance of the hit, and
 * leaves scaling in and fading out to the base. Hits at MaxDist or beyond show nothing.
 */
namespace Linxi.Game;

/// <summary>The blood splash on the HUD when an enemy is shot close by: the nearer, the larger.</summary>
public sealed class ZombieAttackedBlood : BloodOverlay
{
    const float StartScale = 0.1f, MinScale = 0.5f, MaxScale = 1.5f;
    const float MinDist = 1.5f, MaxDist = 6;
    const float UiRange = 0.75f;

    public UITweener posTweener;
    public SceneObject sprite1Trans, sprite2Trans;

    public static void Show(string path, float hitPointDist)
    {
        if (hitPointDist < MaxDist) Make<ZombieAttackedBlood>(path)?.Splash(hitPointDist);
    }

    void Splash(float distance)
    {
        var random = Rng.Cosmetic;
        float distanceFactor = Math.Max(distance - MinDist, 0) / (MaxDist - MinDist);
        // A distance of 3.75 gives a factor of 0.5 and a size of 1, then up to 0.5 more or less.
        // Show keeps the factor below 1, so the size doesn't turn negative.
        float size = float.Lerp(MaxScale, MinScale, distanceFactor) + random.Range(-0.5f, 0.5f);
        // Half of UiRange is the largest offset, 0.375 of the UI size each way.
        var area = new Vector3(UICamera.Size, 0) * UiRange;
        Owner.LocalPosition = area * new Vector3(random.Range(-0.5f, 0.5f), random.Range(-0.5f, 0.5f), 0);
        sprite1Trans.LocalEuler = new Vector3(0, 0, random.Range(0f, 360f));
        sprite2Trans.LocalEuler = new Vector3(0, 0, random.Range(0f, 360f));
        posTweener.Replay();
        ScaleIn(new Vector2(StartScale), new Vector2(size));
    }
}
