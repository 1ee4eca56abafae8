namespace Linxi.Game;

/// <summary>Breaks an object: hides its renderers, disables its colliders, and spawns a particle burst of debris.</summary>
public sealed class CShatterTool : Component
{
    /// <summary>The particle effect that replaces it.</summary>
    public Template? debris;

    public string? sound;

    public Color vertexColor { get; set; } = Color.White;
    public bool isAllRemoved { get; private set; }

    public void RemoveAllPoly()
    {
        if (isAllRemoved) return;
        isAllRemoved = true;
        foreach (var part in Owner.GetAllBelow<Component>())
            if (part is ModelRenderer or BlobShadow or Collider or NavObstacle) part.On = false;
        if (sound != null) AudioManager.INSTANCE.Play(sound);
        if (debris?.Copy(null, Owner.Position, Owner.Rotation) is not { } burst) return;
        burst.Get<ParticleSystem>()?.Tint *= vertexColor;
        burst.Active = true;
    }
}
