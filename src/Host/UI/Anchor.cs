namespace Linxi.Host;

/// <summary>A corner, an edge or all of the window, written as "top right", "bottom wide" or "fill".</summary>
public readonly record struct Placement(Vector2 Direction, bool Wide, bool High)
{
    public static Placement Parse(string text) => text.Split(' ').Aggregate(new Placement(), (result, word) => word switch
    {
        "wide" => result with { Wide = true },
        "fill" => result with { Wide = true, High = true },
        "top" or "bottom" or "left" or "right" =>
            result with { Direction = result.Direction + Enum.Parse<Side>(word, true).Offset() },
        _ => throw new FormatException("top, bottom, left, right, wide or fill"),
    });
}

/// <summary>Makes its object's position relative to a corner or edge of the window.</summary>
public sealed class Anchor : Component
{
    public Placement To;

    /// <summary>The offset already added to the position. It is public so that copies keep it and don't add it again.</summary>
    public Vector2 Shift;

    float width;

    protected override void Enabled() => LateStep();

    protected override void LateStep()
    {
        if (width == UICamera.Width) return;
        width = UICamera.Width;
        var shift = To.Direction * UICamera.Size;
        Owner.LocalPosition += new Vector3(shift - Shift, 0);
        Shift = shift;
        if (To.Wide && Owner.Get<Element>() is { } element)
            element.Resize(new(width, To.High ? UICamera.Height : element.Rect.Size.Y * Owner.LocalScale.Y));
    }
}
