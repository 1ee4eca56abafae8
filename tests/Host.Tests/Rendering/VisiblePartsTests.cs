namespace Linxi.Host.Tests;

public sealed class VisiblePartsTests
{
    static readonly byte[] Opaque = [255, 255, 255, 255], Faint = [255, 255, 255, 1];

    [Fact]
    public void Only_cells_with_something_to_see_are_drawn()
    {
        var texture = new Texture(64, 64);
        texture.Write(0, 0, 1, 1, Opaque);
        texture.Write(3, 1, 1, 1, Opaque);
        texture.Write(30, 30, 1, 1, Faint);
        texture.Write(63, 63, 1, 1, Opaque);

        Assert.Equal(
            [new Rect(new(0, 31 / 32f), new(2 / 32f, 1)), new Rect(new(31 / 32f, 0), new(1, 1 / 32f))],
            texture.VisibleParts);
    }

    [Fact]
    public void A_texture_smaller_than_the_grid_has_no_gaps()
    {
        var texture = new Texture(1, 1);
        texture.Write(0, 0, 1, 1, Opaque);
        Assert.Equal(32, texture.VisibleParts.Length);
        Assert.All(texture.VisibleParts, static row => Assert.Equal(1, row.Size.X));
    }
}
