namespace Linxi.Host;

/// <summary>A seeded random number generator (SplitMix64) that gives the same numbers on every machine.</summary>
public sealed class Rng(int seed)
{
    ulong state = (ulong)seed;

    /// <summary>The generator for everything that affects gameplay.</summary>
    public static Rng Gameplay { get; private set; } = new(0);

    /// <summary>The generator for what is only seen or heard, so that graphics never change how a game goes.</summary>
    public static Rng Cosmetic { get; private set; } = new(1);

    /// <summary>The generator for what is written into saves.</summary>
    public static Rng Saving { get; private set; } = new(2);

    /// <summary>A random number from 0 to 1, both included.</summary>
    public float Value => (Next() >> 40) / (float)((1 << 24) - 1);

    /// <summary>A random number in a range. Both ends are included.</summary>
    public float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>A random integer in a range. The upper end is excluded; an empty range gives its lower end.</summary>
    public int Range(int from, int to) => to <= from ? from : (int)(from + (long)(Next() % (ulong)((long)to - from)));

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Range(0, choices.Count)];

    /// <summary>A random vector in a box around 0 that reaches this far along each axis.</summary>
    public Vector3 InsideBox(Vector3 reach) => new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f)) * reach;

    public Vector3 InsideSphere()
    {
        while (true)
        {
            var point = InsideBox(Vector3.One);
            if (point.LengthSquared() <= 1) return point;
        }
    }

    /// <summary>Reseeds all three generators.</summary>
    public static void Seed(int seed)
    {
        Gameplay = new Rng(seed);
        Cosmetic = new Rng(seed ^ 0x5bd1e995);
        Saving = new Rng(seed ^ 0x27d4eb2f);
    }

    ulong Next()
    {
        ulong z = state += 0x9e3779b97f4a7c15;
        z = (z ^ (z >> 30)) * 0xbf58476d1ce4e5b9;
        z = (z ^ (z >> 27)) * 0x94d049bb133111eb;
        return z ^ (z >> 31);
    }
}
