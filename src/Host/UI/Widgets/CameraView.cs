namespace Linxi.Host;

/// <summary>Shows a camera's render target at the resolution of the window, for 3D models in a screen.</summary>
public sealed class CameraView : Image
{
    public Camera Camera = null!;

    RenderTarget? target;

    protected override void Enabled()
    {
        Texture = Camera.Target = target ??= new RenderTarget(1, 1);
        LateStep();
    }

    protected override void LateStep()
    {
        var pixels = Size * UICamera.PixelsPerUnit;
        target?.Resize((int)pixels.X, (int)pixels.Y);
    }

    protected override void Destroyed() => target?.Dispose();
}
