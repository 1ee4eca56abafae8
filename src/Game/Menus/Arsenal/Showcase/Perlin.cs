namespace Linxi.Game;

/// <summary>Classic gradient noise in three dimensions, in about -1 to 1.</summary>
public sealed class Perlin
{
    const int Size = 256;

    readonly int[] order = [.. Enumerable.Range(0, Size)];
    readonly Vector3[] gradients = new Vector3[Size];

    public Perlin()
    {
        for (int i = 0; i < Size; i++)
            gradients[i] = Rng.Cosmetic.InsideSphere().Normalized;
        for (int i = Size - 1; i > 0; i--)
        {
            int other = Rng.Cosmetic.Range(0, i + 1);
            (order[i], order[other]) = (order[other], order[i]);
        }
    }

    public float Noise(Vector3 point)
    {
        var cell = new Vector3(MathF.Floor(point.X), MathF.Floor(point.Y), MathF.Floor(point.Z));
        var (x, y, z) = ((int)cell.X, (int)cell.Y, (int)cell.Z);
        var inside = point - cell;
        var share = inside * inside * (new Vector3(3) - 2 * inside);

        float Corner(int dx, int dy, int dz) =>
            Vector3.Dot(gradients[Hash(x + dx, y + dy, z + dz)], inside - new Vector3(dx, dy, dz));
        float AlongX(int dy, int dz) => float.Lerp(Corner(0, dy, dz), Corner(1, dy, dz), share.X);
        float AlongY(int dz) => float.Lerp(AlongX(0, dz), AlongX(1, dz), share.Y);
        return float.Lerp(AlongY(0), AlongY(1), share.Z);
    }

    int Hash(int x, int y, int z) => order[(order[(order[x & Size - 1] + y) & Size - 1] + z) & Size - 1];
}
