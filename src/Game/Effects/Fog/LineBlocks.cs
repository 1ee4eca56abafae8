namespace Linxi.Game;

/// <summary>Places on a line, each of which stays taken for some time, so that particles don't crowd.</summary>
sealed class LineBlocks(int steps, float holdSeconds)
{
    readonly float[] secondsLeft = new float[steps + 1];

    /// <summary>Takes a random free place, from 0 to 1, or any if all are taken.</summary>
    public float Take()
    {
        int free = secondsLeft.Count(static left => left <= 0);
        int chosen = Rng.Cosmetic.Range(0, free > 0 ? free : secondsLeft.Length);
        for (int i = 0; i < secondsLeft.Length; i++)
        {
            if (free > 0 && secondsLeft[i] > 0 || chosen-- > 0) continue;
            if (free > 0) secondsLeft[i] = holdSeconds;
            return i / (float)steps;
        }
        return 0.5f;
    }

    public void Advance(float seconds)
    {
        foreach (ref float left in secondsLeft.AsSpan())
            left -= seconds;
    }
}
