namespace Linxi.Game;

/// <summary>Breaks out the piece under the pointer, one in each step, as long as the mouse button is held.</summary>
public sealed class Hit : Component
{
    const float Reach = 1000;

    public Camera? cam;

    protected override void Step()
    {
        // A quick click may begin and end between two steps.
        if (!Input.IsDown(Key.MouseLeft) && !Input.WentDown(Key.MouseLeft)) return;
        cam ??= Scene.All<Camera>().FirstOrDefault();
        if (cam != null && UnderPointer(cam) is { } hit) hit.Object.Get<CShatterTool>()?.Hit(hit.Point);
    }

    internal static RaycastHit? UnderPointer(Camera camera)
    {
        var pointer = new Vector2(Input.MousePosition.X / Screen.Width, 1 - Input.MousePosition.Y / Screen.Height);
        var (origin, direction) = camera.RayThrough(pointer);
        return Physics.Raycast(origin, direction, Reach, LayerMask.All);
    }
}
