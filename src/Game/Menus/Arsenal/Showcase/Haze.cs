namespace Linxi.Game;

/// <summary>Drifting haze in a room: a veil of noise, wider than the view.</summary>
public sealed class Haze : Component
{
    const int Size = 64;

    public Color color = Color.White;

    protected override void Created()
    {
        var veil = new PerlinNoise(Size, Size).CreatePerlinNoiseTexture(
            frequency: 0.0625f, amplitude: 0.9f, persistence: 0.5f, octaves: 4, Color.Black, color);
        Owner.Require<MeshRenderer>().Material.SetTexture(Material.MainTexture, veil);
    }
}
