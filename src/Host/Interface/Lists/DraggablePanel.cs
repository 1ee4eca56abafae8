namespace Linxi.Host;

/// <summary>Scrolls the clipped panel of its object by drag and wheel, glides on, and springs back at the ends.</summary>
public sealed class DraggablePanel : Element, IWidgetListener
{
    const float Friction = 5, FrictionPastEnd = 30, SpringRate = 14, GripPastEnd = 0.4f;
    const float WheelSpeed = 450, SnapBelowSpeed = 120, RestingSpeed = 2, RestingDistance = 0.1f;

    /// <summary>1 for each axis along which it moves.</summary>
    public Vector2 Axes = Vector2.UnitY;

    /// <summary>It comes to rest on a multiple of this; 0 anywhere.</summary>
    public float Snap;

    Vector2 draggedInStep;
    int holders;
    bool isSettled = true;

    /// <summary>Units a second.</summary>
    public Vector2 Momentum { get; set; }

    /// <summary>The panel's position. Setting it scrolls, and the window stays where it is.</summary>
    public Vector2 Offset
    {
        get => Owner.LocalPosition.AsVector2();
        set
        {
            Panel.Clip -= new Vector4(value - Offset, 0, 0);
            Owner.LocalPosition = new Vector3(value, Owner.LocalPosition.Z);
        }
    }

    public override Area Area => Panel.Window;
    public override bool TakesInput => true;

    Panel Panel => field ??= Owner.Require<Panel>();

    public override void Resize(Vector2 size) => Panel.Clip = Panel.Clip with { Z = size.X, W = size.Y };

    /// <summary>Springs back if the content has shrunk away from the window.</summary>
    public void Settle() => isSettled = false;

    /// <summary>Scrolls just so far that the element is wholly in the window.</summary>
    public void Reveal(Element element)
    {
        var (min, max) = (Here(element.Owner, element.Area.Min), Here(element.Owner, element.Area.Max));
        Offset += (Vector2.Max(Area.Min - min, Vector2.Zero) + Vector2.Min(Area.Max - max, Vector2.Zero)) * Axes;
        (Momentum, isSettled) = (Vector2.Zero, true);
    }

    public void OnPress(bool isDown)
    {
        holders += isDown ? 1 : -1;
        if (isDown) Momentum = Vector2.Zero;
        Settle();
    }

    public void OnDrag(Vector2 delta)
    {
        var move = delta * Axes * (WayBack().Length() < RestingDistance ? 1 : GripPastEnd);
        Offset += move;
        draggedInStep += move;
    }

    public void OnScroll(float notches) => Momentum += (Axes.Y != 0 ? -Vector2.UnitY : Axes) * notches * WheelSpeed;

    protected override void Step()
    {
        if (holders > 0) Momentum = Vector2.Lerp(Momentum, draggedInStep / Time.RealDelta, 0.5f);
        else if (Momentum != Vector2.Zero || !isSettled) Glide();
        draggedInStep = Vector2.Zero;
    }

    void Glide()
    {
        Offset += Momentum * Time.RealDelta;
        var pull = WayBack();
        Momentum *= 1 - (pull == Vector2.Zero ? Friction : FrictionPastEnd) * Time.RealDelta;
        if (Momentum.Length() < (Snap > 0 ? SnapBelowSpeed : RestingSpeed)) Momentum = Vector2.Zero;
        if (Snap > 0 && Momentum == Vector2.Zero)
        {
            var toCell = (Vector2.Round((Offset + pull) / Snap) * Snap - Offset) * Axes;
            pull = toCell + WayBack(after: toCell);
        }
        isSettled = Momentum == Vector2.Zero && pull.Length() < RestingDistance;
        Offset += isSettled ? pull : pull * SpringRate * Time.RealDelta;
    }

    /// <summary>The move that leaves no gap in the window. Content smaller than the window sits at its top left.</summary>
    Vector2 WayBack(Vector2 after = default)
    {
        var content = Extent(Owner, Area.Nothing);
        if (content.IsEmpty) return Vector2.Zero;
        var window = Area.Placed(Vector2.One, -after);
        var (toMin, toMax) = (window.Min - content.Min, window.Max - content.Max);
        return new Vector2(Math.Min(toMin.X, Math.Max(toMax.X, 0)), Math.Max(toMax.Y, Math.Min(toMin.Y, 0))) * Axes;
    }

    Area Extent(SceneObject parent, Area extent)
    {
        foreach (var child in parent.Children)
        {
            if (!child.Active) continue;
            if (child.Get<Element>()?.Area is { } area)
                extent = extent.Including(Here(child, area.Min)).Including(Here(child, area.Max));
            extent = Extent(child, extent);
        }
        return extent;
    }

    Vector2 Here(SceneObject space, Vector2 point) => Owner.ToLocal(space.ToWorld(new Vector3(point, 0))).AsVector2();
}
