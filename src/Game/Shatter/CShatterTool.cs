namespace Linxi.Game;

/// <summary>Something that breaks. So far it only vanishes, with its collider, and leaves a burst of splinters.</summary>
public sealed class CShatterTool : Component
{
    /// <summary>What is left in its place.</summary>
    public Template? splinters;

    public string? sound;

    public Color vertexColor { get; set; } = Color.White;
    public bool isAllRemoved { get; private set; }

    public void RemoveAllPoly()
    {
        if (isAllRemoved) return;
        isAllRemoved = true;
        foreach (var part in Owner.GetAllBelow<Component>())
            if (part is PosedRenderer or BlobShadow or Collider or NavObstacle) part.On = false;
        if (sound != null) AudioManager.INSTANCE.Play(sound);
        if (splinters?.Copy(null, Owner.Position, Owner.Rotation) is not { } burst) return;
        burst.Get<ParticleSystem>()?.Tint *= vertexColor;
        burst.Active = true;
    }
}
