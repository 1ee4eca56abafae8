namespace Linxi.Game;

/// <summary>A full-screen pass between the level's cameras and the screen effect.</summary>
static class ImagePass
{
    // After all cameras that draw into the shared image, and before the screen effect takes it.
    const float Depth = 9;

    /// <summary>Adds a pass. Passes of the same owner run in the order in which they are added.</summary>
    public static Camera Add(SceneObject owner, Texture source, RenderTarget target, Material material)
    {
        material.SetTexture(Material.MainTexture, source);
        return owner.Add(new Camera
        {
            Depth = Depth, Layers = default, Clear = CameraClear.Nothing, Target = target, Backdrop = material,
        });
    }
}
