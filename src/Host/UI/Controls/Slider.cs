/*
 * Keeps a value that the pointer and the arrow keys change through SetValue, the one place that
 * clamps it and invokes Change. LateStep copies it to the bar and the thumb, so a value assigned
 * from outside shows up too, without an operation.
 */
namespace Linxi.Host;

/// <summary>Selects a value from 0 to 1, which is passed to its operation.</summary>
public sealed class Slider : Control
{
    const float TrackHeight = 6, KeyStep = 0.05f;

    public float Value;
    public Operation? Change;

    /// <summary>Called when the player lets go of the thumb, and after each arrow key.</summary>
    public Operation? Release;

    /// <summary>The sprite of the thumb.</summary>
    public string Image = "white";
    public Color TrackColor = Color.Black, FillColor = Color.White;

    public Bar? Track;

    public override void BuildChildren()
    {
        Track = this.Part<Bar>("track");
        Track.Size = Size with { Y = TrackHeight };
        Track.TrackColor = TrackColor;
        Track.Color = FillColor;
        // Comes after the assignments, because the bar copies its fields into its sprites here.
        Track.BuildChildren();
        Face = this.Sprite("face", Image, new Vector2(Size.Y * 0.7f), Color);
    }

    public override void OnPress(bool isDown)
    {
        base.OnPress(isDown);
        if (isDown) FollowPointer();
        else Release?.Invoke(Owner, Value);
    }

    public override void OnDrag(Vector2 delta) => FollowPointer();

    internal override bool HandleArrow(Vector2 direction)
    {
        // Vertical arrows are left to move the focus.
        if (direction.X == 0) return false;
        SetValue(Value + direction.X * KeyStep);
        Release?.Invoke(Owner, Value);
        return true;
    }

    protected override void LateStep()
    {
        Track?.Value = Value;
        Face?.Owner.LocalPosition = new Vector3((Value - 0.5f) * Size.X, 0, 0);
    }

    /// <summary>
    /// The inverse of the thumb's position in LateStep: at a width of 200, a pointer at x = 50
    /// gives 0.75, which puts the thumb back at 50.
    /// </summary>
    void FollowPointer() => SetValue(WidgetInput.PointerIn(Owner).X / Size.X + 0.5f);

    void SetValue(float value)
    {
        value = Math.Clamp(value, 0, 1);
        // Dragging on past an end clamps to the same value, so Change isn't repeated.
        if (value == Value) return;
        Value = value;
        Change?.Invoke(Owner, Value);
    }
}
