namespace Linxi.Host;

/// <summary>Fades, clips and orders the elements below it as a group. At alpha 0 they still take input.</summary>
public sealed class Panel : Component
{
    const float Unclipped = 1e6f;

    public float Alpha = 1;

    /// <summary>
    /// The drawing order relative to the enclosing panel. Unless negative, this panel is drawn over its widgets.
    /// </summary>
    public int Depth;

    /// <summary>Centre x and y, width and height of the clip rectangle, in local space. A size of 0 doesn't clip.</summary>
    public Vector4 Clip;

    public bool Clips => Clip.Z > 0 || Clip.W > 0;

    public Rect ClipRect =>
        Rect.Around(new(Clip.X, Clip.Y), new(Clip.Z > 0 ? Clip.Z : Unclipped, Clip.W > 0 ? Clip.W : Unclipped));
}
