namespace Linxi.Game;

/// <summary>Adds points for what stands only to be shot. Lost points never bring the score below 0.</summary>
static class RangeScore
{
    public static void Add(int points, Vector3 shownAt)
    {
        StgZombieBornDealer.actScore = Math.Max(0, StgZombieBornDealer.actScore + points);
        GameMenuGetScoreEffect.Show(shownAt, points);
    }

    /// <summary>The pop-ups of quick hits would cover each other at one height.</summary>
    public static Vector3 Above(Vector3 hit) => hit + new Vector3(0, Rng.Cosmetic.Range(1f, 5f), 0);
}
