/*
 * Draws a texture through a plain copy shader into a target of the same size, reads the pixels
 * back and compares them with the source, channel by channel.
 */
namespace Linxi.Game.Tests;

public sealed class TextureCompressionTests
{
    const string Copy = """
        #include "shared/screen"
        void main() { result = textureLod(_MainTex, uv, 0.0); }
        """;

    // The driver decodes the blocks, so this also checks that they follow the format.
    [RenderTheory]
    [InlineData("bundles/AK47/AK47_3", TextureRole.Color, 4)]
    [InlineData("Effects/fireball", TextureRole.Color, 4)]
    [InlineData("Effects/glint", TextureRole.NormalMap, 2)]
    public void A_compressed_texture_looks_nearly_like_its_source(string path, TextureRole role, int channels)
    {
        using var fixture = new RenderFixture(files: ("copy.frag", Copy));
        var texture = Assets.Get<Texture>(path)!;
        // The role has to be set before the draw, which is the texture's first use on the GPU
        // here.
        texture.Role = role;
        var target = new RenderTarget(texture.Width, texture.Height);
        var copy = new Material(Shader.Find("copy"));
        Graphics.Draw(texture, target, copy);

        byte[] decoded = Graphics.ReadBack(target)!.Pixels.ToArray(), original = texture.Pixels.ToArray();
        for (int channel = 0; channel < channels; channel++)
        {
            // Each pixel has four bytes, so channel 1 of pixel 2 is byte 9. For the normal map
            // only the first two channels are compared.
            var errors = Enumerable.Range(0, decoded.Length / 4)
                .Select(i => decoded[4 * i + channel] - original[4 * i + channel]);
            Assert.InRange(errors.Average(Math.Abs), 0, 3);
        }
        // The compression loses detail, so equal bytes would mean that the texture was uploaded
        // without it.
        Assert.NotEqual(original, decoded);
    }
}
