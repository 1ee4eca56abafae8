namespace Linxi.Host;

/// <summary>Scrolls its object's panel by drag and wheel, with momentum and a spring at the ends.</summary>
public sealed class DraggablePanel : Element, IWidgetListener
{
    const float Friction = 5, OverscrollFriction = 30, SpringRate = 14, OverscrollDrag = 0.4f;
    const float WheelSpeed = 450, MaxSnapSpeed = 120, MinSpeed = 2, SettledDistance = 0.1f;

    /// <summary>The axes that scroll: 1 for each that does.</summary>
    public Vector2 Axes = Vector2.UnitY;

    /// <summary>Scrolling stops at multiples of this; 0 doesn't snap.</summary>
    public float Snap;

    Vector2 dragInStep;
    int pointersDown;
    bool isSettled = true;

    /// <summary>The scroll speed in units per second.</summary>
    public Vector2 Momentum { get; set; }

    /// <summary>The scroll position. Setting it moves the content under the clip rectangle.</summary>
    public Vector2 Offset
    {
        get => Owner.LocalPosition.AsVector2();
        set
        {
            Panel.Clip -= new Vector4(value - Offset, 0, 0);
            Owner.LocalPosition = new Vector3(value, Owner.LocalPosition.Z);
        }
    }

    public override Rect Rect => Panel.ClipRect;
    public override bool TakesInput => true;

    Panel Panel => field ??= Owner.Require<Panel>();

    public override void Resize(Vector2 size) => Panel.Clip = Panel.Clip with { Z = size.X, W = size.Y };

    /// <summary>Call after the content has shrunk, to spring back to its end.</summary>
    public void Settle() => isSettled = false;

    /// <summary>Scrolls as little as needed to show the whole element.</summary>
    public void Reveal(Element element)
    {
        var (min, max) = (ToPanel(element.Owner, element.Rect.Min), ToPanel(element.Owner, element.Rect.Max));
        Offset += (Vector2.Max(Rect.Min - min, Vector2.Zero) + Vector2.Min(Rect.Max - max, Vector2.Zero)) * Axes;
        Momentum = Vector2.Zero;
        isSettled = true;
    }

    /// <summary>Scrolls by a number of views, up to the end.</summary>
    public void Page(int by)
    {
        Offset += Rect.Size * new Vector2(-by, by) * Axes;
        Offset += Overscroll();
        Momentum = Vector2.Zero;
    }

    public void OnPress(bool isDown)
    {
        pointersDown += isDown ? 1 : -1;
        if (isDown) Momentum = Vector2.Zero;
        Settle();
    }

    public void OnDrag(Vector2 delta)
    {
        var move = delta * Axes * (Overscroll().Length() < SettledDistance ? 1 : OverscrollDrag);
        Offset += move;
        dragInStep += move;
    }

    public void OnScroll(float notches) => Momentum += (Axes.Y != 0 ? -Vector2.UnitY : Axes) * notches * WheelSpeed;

    protected override void Step()
    {
        if (pointersDown > 0) Momentum = Vector2.Lerp(Momentum, dragInStep / Time.RealDelta, 0.5f);
        else if (Momentum != Vector2.Zero || !isSettled) Scroll();
        dragInStep = Vector2.Zero;
    }

    void Scroll()
    {
        Offset += Momentum * Time.RealDelta;
        var correction = Overscroll();
        Momentum *= 1 - (correction == Vector2.Zero ? Friction : OverscrollFriction) * Time.RealDelta;
        if (Momentum.Length() < (Snap > 0 ? MaxSnapSpeed : MinSpeed)) Momentum = Vector2.Zero;
        if (Snap > 0 && Momentum == Vector2.Zero)
        {
            var toSnap = (Vector2.Round((Offset + correction) / Snap) * Snap - Offset) * Axes;
            correction = toSnap + Overscroll(offset: toSnap);
        }
        isSettled = Momentum == Vector2.Zero && correction.Length() < SettledDistance;
        Offset += isSettled ? correction : correction * SpringRate * Time.RealDelta;
    }

    /// <summary>The scroll that closes any gap past the ends. Content smaller than the view is aligned to the top left.</summary>
    Vector2 Overscroll(Vector2 offset = default)
    {
        var content = ContentBounds(Owner, Rect.Empty);
        if (content.IsEmpty) return Vector2.Zero;
        var view = Rect.Placed(Vector2.One, -offset);
        var (toMin, toMax) = (view.Min - content.Min, view.Max - content.Max);
        return new Vector2(Math.Min(toMin.X, Math.Max(toMax.X, 0)), Math.Max(toMax.Y, Math.Min(toMin.Y, 0))) * Axes;
    }

    Rect ContentBounds(SceneObject parent, Rect bounds)
    {
        foreach (var child in parent.Children)
        {
            if (!child.Active) continue;
            // What is clipped away can't be seen at any offset.
            var clip = child.Get<Panel>() is { Clip: { Z: > 0, W: > 0 } } panel ? panel.ClipRect : (Rect?)null;
            if ((clip ?? child.Get<Element>()?.Rect) is { } rect)
                bounds = bounds.Including(ToPanel(child, rect.Min)).Including(ToPanel(child, rect.Max));
            if (clip == null) bounds = ContentBounds(child, bounds);
        }
        return bounds;
    }

    Vector2 ToPanel(SceneObject space, Vector2 point) => Owner.ToLocal(space.ToWorld(new Vector3(point, 0))).AsVector2();
}
