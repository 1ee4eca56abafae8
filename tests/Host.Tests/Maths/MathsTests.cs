/*
 * Checks the upper end of random integer ranges and the values of parsed curves.
 */
namespace Linxi.Host.Tests;

public sealed class MathsTests
{
    [Fact]
    public void Integer_ranges_exclude_their_upper_end()
    {
        var rng = new Rng(7);
        Assert.Equal([-2, -1, 0], Enumerable.Range(0, 200).Select(_ => rng.Range(-2, 1)).Distinct().Order());
    }

    /// <summary>
    /// A key is time, value and an optional tangent, flat if left out: a quarter of the way from 0
    /// to 4 gives 0.15625 * 4 = 0.625. Keys may come in any order, and times outside them get the
    /// nearest end's value.
    /// </summary>
    [Theory]
    [InlineData("0 0 | 2 4", 1, 2)]
    [InlineData("0 0 | 2 4", 0.5f, 0.625f)]
    [InlineData("2 4 2 | 0 0 2", 0.5f, 1)]
    [InlineData("0 3 | 2 4", -1, 3)]
    [InlineData("0 3 | 2 4", 9, 4)]
    [InlineData("", 1, 0)]
    public void Curves_follow_their_keys_and_tangents(string keys, float time, float value) =>
        Assert.Equal(value, Curve.Parse(keys).Evaluate(time), 1e-5f);
}
