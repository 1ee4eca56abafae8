namespace Linxi.Game;

/// <summary>Adds points for hits on practice targets. Lost points never bring the score below 0.</summary>
static class RangeScore
{
    public static void Add(int points, Vector3 shownAt)
    {
        StgZombieBornDealer.actScore = Math.Max(0, StgZombieBornDealer.actScore + points);
        GameMenuGetScoreEffect.Show(shownAt, points);
    }

    /// <summary>A random height above a hit, so that the pop-ups of quick hits don't cover each other.</summary>
    public static Vector3 Above(Vector3 hit) => hit + new Vector3(0, Rng.Cosmetic.Range(1f, 5f), 0);
}
