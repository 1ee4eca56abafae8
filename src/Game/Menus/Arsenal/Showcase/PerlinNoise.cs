namespace Linxi.Game;

/// <summary>Makes repeating textures of smoothed value noise.</summary>
public sealed class PerlinNoise(int width, int height)
{
    readonly float[] noise = [.. Enumerable.Range(0, width * height).Select(_ => Rng.Cosmetic.Range(-1f, 1f))];

    /// <summary>Sums octaves of the noise, each with twice the frequency and less weight, to a value from -1 to 1.</summary>
    public float GetRandomHeight(float x, float y, float frequency, float amplitude, float persistence, int octaves)
    {
        float sum = 0;
        for (int octave = 0; octave < octaves; octave++)
        {
            sum += amplitude * GetSmoothNoise(frequency * x, frequency * y);
            amplitude *= persistence;
            frequency *= 2;
        }
        return Math.Clamp(sum, -1, 1);
    }

    /// <summary>Makes a texture that blends from one colour to the other with the noise.</summary>
    public Texture CreatePerlinNoiseTexture(
        float frequency, float amplitude, float persistence, int octaves, Color low, Color high) =>
        Paint(frequency, amplitude, persistence, octaves, share => Vector4.Lerp(low.Vector, high.Vector, share));

    /// <summary>Makes a texture that maps the noise to the pixels of a picture, from its first to its last.</summary>
    public Texture CreatePerlinNoiseTexture(float frequency, float amplitude, float persistence, int octaves, Texture source)
    {
        int last = source.Width * source.Height - 1;
        return Paint(frequency, amplitude, persistence, octaves, share =>
        {
            int pixel = Math.Min((int)(share * (last + 1)), last);
            return source.Sample(new((pixel % source.Width + 0.5f) / source.Width,
                (pixel / source.Width + 0.5f) / source.Height));
        });
    }

    Texture Paint(float frequency, float amplitude, float persistence, int octaves, Func<float, Vector4> colorOf)
    {
        var texture = new Texture(width, height) { Repeats = true };
        var pixels = new byte[width * height * 4];
        for (int i = 0; i < width * height; i++)
        {
            float share = GetRandomHeight(i % width, i / width, frequency, amplitude, persistence, octaves) / 2 + 0.5f;
            var color = colorOf(share) * 255;
            for (int channel = 0; channel < 4; channel++)
                pixels[i * 4 + channel] = (byte)color[channel];
        }
        texture.Write(0, 0, width, height, pixels);
        return texture;
    }

    float GetSmoothNoise(float x, float y)
    {
        var (column, row) = ((int)x, (int)y);
        var (right, below) = (x - column, y - row);
        float At(int dx, int dy) => noise[(row - dy + height) % height * width + (column - dx + width) % width];
        return float.Lerp(float.Lerp(At(1, 1), At(0, 1), right), float.Lerp(At(1, 0), At(0, 0), right), below);
    }
}
