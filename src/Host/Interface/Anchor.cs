namespace Linxi.Host;

/// <summary>A corner, edge or stretch of the window, written as "top right", "bottom wide" or "fill".</summary>
public readonly record struct Placement(Vector2 Direction, bool Wide, bool High)
{
    public static Placement Parse(string text) => text.Split(' ').Aggregate(new Placement(), (so, word) => word switch
    {
        "wide" => so with { Wide = true },
        "fill" => so with { Wide = true, High = true },
        "top" or "bottom" or "left" or "right" => so with { Direction = so.Direction + Enum.Parse<Side>(word, true).Offset() },
        _ => throw new FormatException("top, bottom, left, right, wide or fill"),
    });
}

/// <summary>Keeps its object at an edge of the window: the object's position counts from there.</summary>
public sealed class Anchor : Component
{
    public Placement To;

    /// <summary>What the anchor has added to the position. A setting, so that a copy doesn't add it again.</summary>
    public Vector2 Shift;

    float width;

    protected override void Enabled() => LateStep();

    protected override void LateStep()
    {
        if (width == InterfaceCamera.Width) return;
        width = InterfaceCamera.Width;
        var shift = To.Direction * InterfaceCamera.Size;
        Owner.LocalPosition += new Vector3(shift - Shift, 0);
        Shift = shift;
        if (To.Wide && Owner.Get<Element>() is { } element)
            element.Resize(new(width, To.High ? InterfaceCamera.Height : element.Area.Size.Y * Owner.LocalScale.Y));
    }
}
