/*
 * Draws a texture unchanged into a target of its own size, reads the target back and compares the
 * bytes with the pixels of the file. The studio supplies the window and the graphics that this
 * needs, so it must exist before the texture is asked for.
 */
namespace Linxi.Game.Tests;

public sealed class PackingTests
{
    const string Copy = """
        #include "shared/screen"
        void main() { result = textureLod(_MainTex, uv, 0.0); }
        """;

    // The driver unpacks what we have packed, so this checks the blocks against somebody else's reading of them.
    [StudioTheory]
    [InlineData("bundles/AK47/AK47_3", TextureRole.Color, 4)]
    [InlineData("Effects/fireball", TextureRole.Color, 4)]
    [InlineData("Effects/glint", TextureRole.Relief, 2)]
    public void A_packed_texture_shows_nearly_as_its_file_does(string path, TextureRole role, int channels)
    {
        using var studio = new Studio(files: ("copy.frag", Copy));
        var texture = Assets.Get<Texture>(path)!;
        texture.Role = role;
        var target = new RenderTarget(texture.Width, texture.Height);
        var copy = new Material(Shader.Find("copy"));
        Graphics.Draw(texture, target, copy);

        byte[] shown = Graphics.ReadBack(target)!.Pixels.ToArray(), original = texture.Pixels.ToArray();
        for (int channel = 0; channel < channels; channel++)
        {
            // Bytes subtract as signed integers, and Math.Abs keeps errors of opposite sign from
            // cancelling out in the average.
            var errors = Enumerable.Range(0, shown.Length / 4).Select(i => shown[4 * i + channel] - original[4 * i + channel]);
            Assert.InRange(errors.Average(Math.Abs), 0, 3);
        }
        // A perfect match would mean that nothing was packed, and the tolerance above would then
        // prove nothing.
        Assert.NotEqual(original, shown);
    }
}
