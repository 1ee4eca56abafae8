namespace Linxi.Host;

/// <summary>Fades, clips and orders all below it together. Alpha 0 hides, but doesn't block input.</summary>
public sealed class Panel : Component
{
    const float Unlimited = 1e6f;

    public float Alpha = 1;

    /// <summary>Added to that of the enclosing panel, over whose widgets it lies unless this is negative.</summary>
    public int Depth;

    /// <summary>Centre x and y, width and height of the window, in the panel's space. A size of 0 is no limit.</summary>
    public Vector4 Clip;

    public bool Clips => Clip.Z > 0 || Clip.W > 0;

    public Area Window => Area.Around(new(Clip.X, Clip.Y), new(Clip.Z > 0 ? Clip.Z : Unlimited, Clip.W > 0 ? Clip.W : Unlimited));
}
