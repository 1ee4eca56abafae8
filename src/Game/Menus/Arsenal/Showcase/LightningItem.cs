namespace Linxi.Game;

/// <summary>A small quad, many of which make an arc.</summary>
public sealed class LightningItem : Component
{
    static Mesh? quad;

    protected override void Created() => Owner.Add(new MeshRenderer { Mesh = quad ??= Shapes.Quad() });
}
