namespace Linxi.Game.Tests;

public sealed class NoiseTests
{
    [Fact]
    public void Noise_is_painted_between_two_colours_or_in_those_of_a_picture()
    {
        using var run = new GameRun();
        var noise = new PerlinNoise(32, 32);
        var grey = noise.CreatePerlinNoiseTexture(0.125f, 0.9f, 0.5f, 4, Color.Black, Color.White).Pixels;
        var picture = new Texture(1, 2);
        picture.Write(0, 0, 1, 2, [255, 0, 0, 255, 0, 0, 255, 255]);
        var painted = noise.CreatePerlinNoiseTexture(0.125f, 0.9f, 0.5f, 4, picture).Pixels;
        int reds = 0;
        for (int i = 0; i < grey.Length; i += 4)
        {
            // In the very middle, the colour may be either.
            if (grey[i] != 127) Assert.Equal(grey[i] < 127 ? (255, 0) : (0, 255), (painted[i], painted[i + 2]));
            if (painted[i] == 255) reds++;
        }
        Assert.InRange(reds, 100, 900);
    }
}
