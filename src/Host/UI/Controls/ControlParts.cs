namespace Linxi.Host;

/// <summary>Creates the child widgets of a control, so that a layout needs one line for it.</summary>
static class ControlParts
{
    public static T Part<T>(this Component control, string name, float x = 0) where T : Component, new()
    {
        var part = control.Owner.Child(name) ?? new SceneObject(name, control.Owner);
        part.LocalPosition = new Vector3(x, 0, 0);
        return part.GetOrAdd<T>();
    }

    public static Sprite Sprite(this Component control, string name, string image, Vector2 size, Color color, float x = 0)
    {
        var sprite = control.Part<Sprite>(name, x);
        sprite.Image = image;
        sprite.Size = size;
        sprite.Color = color;
        return sprite;
    }
}
