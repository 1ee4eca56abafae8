namespace Linxi.Host;

/// <summary>Where a square has no ground below it: a bit for each point of a grid.</summary>
readonly record struct GroundGaps(ulong Bits)
{
    /// <summary>The number of points each way.</summary>
    public const int Side = 8;

    // A step of this height is still the same ground.
    const float Tolerance = 0.3f;

    const ulong FirstColumn = 0x0101010101010101, LastColumn = FirstColumn << (Side - 1);

    public bool Any => Bits != 0;

    public bool this[int column, int row] => (Bits >> (row * Side + column) & 1) != 0;

    /// <summary>From -1, -1 at the top left to 1, 1 at the bottom right.</summary>
    public static Vector2 PlaceOf(int column, int row) => new Vector2(column, row) * 2 / (Side - 1) - Vector2.One;

    /// <param name="right">Half the square's width.</param>
    /// <param name="up">Half its height.</param>
    public static GroundGaps Below(Vector3 center, Vector3 right, Vector3 up, LayerMask ground)
    {
        ulong gaps = 0;
        var above = Vector3.Cross(up, right).Normalized * Tolerance;
        for (int point = 0; point < Side * Side; point++)
        {
            var place = PlaceOf(point % Side, point / Side);
            var start = center + right * place.X - up * place.Y + above;
            if (Physics.Raycast(start, -above, 2 * Tolerance, ground) == null) gaps |= 1UL << point;
        }
        return new(gaps);
    }

    /// <summary>The same gaps, larger by one point each way.</summary>
    public GroundGaps Grown()
    {
        ulong wide = Bits | (Bits & ~LastColumn) << 1 | (Bits & ~FirstColumn) >> 1;
        return new(wide | wide << Side | wide >> Side);
    }
}
