namespace Linxi.Game;

/// <summary>The claw marks on the HUD when a zombie hits the hero.</summary>
public sealed class ZombieAttackBlood : BloodOverlay
{
    public float startScaleX = 0.5f, startScaleY = 0.25f;
    public float minScaleX = 1.5f, maxScaleX = 3.3f;
    public float minScaleY = 0.75f, maxScaleY = 1.3f;
    public float scaleMoveMul = 50;

    /// <param name="position">Relative to the centre of the HUD.</param>
    /// <param name="dir">−1 for an attack from the right, 0 from the front, 1 from the left.</param>
    public static void Show(string path, Vector3 position, int dir, float angle) =>
        Make<ZombieAttackBlood>(path)?.Scratch(position, dir, angle);

    void Scratch(Vector3 position, int dir, float angle)
    {
        var size = new Vector2(Rng.Cosmetic.Range(minScaleX, maxScaleX), Rng.Cosmetic.Range(minScaleY, maxScaleY));
        angle += Rng.Cosmetic.Range(-5, 5);

        // Taking the degrees as radians is intended: it scatters the marks all round the hand.
        var (sin, cos) = MathF.SinCos(angle);
        var (along, across) = (scaleMoveMul * size.X * cos, scaleMoveMul * size.Y * sin);
        var (x, y, roll) = dir switch
        {
            > 0 => (along, across, angle),
            < 0 => (-along, across, 180 - angle),
            0 => (-across, along, angle + 90),
        };
        Owner.LocalPosition = position + new Vector3(x, y, 0);
        Owner.LocalEuler = new Vector3(0, 0, roll);
        ScaleIn(new Vector2(startScaleX, startScaleY), size);
    }
}
