namespace Linxi.Game;

/// <summary>One of the small quads of which an arc consists.</summary>
public sealed class LightningItem : Component
{
    static Mesh? quad;

    protected override void Created() => Owner.Add(new MeshRenderer { Mesh = quad ??= Shapes.Quad() });
}
