namespace Linxi.Host;

/// <summary>Shows what a camera sees, as sharp as the window allows: the way to put a model into a screen.</summary>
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
        var pixels = Size * InterfaceCamera.PixelsPerUnit;
        target?.Resize((int)pixels.X, (int)pixels.Y);
    }

    protected override void Destroyed() => target?.Dispose();
}
