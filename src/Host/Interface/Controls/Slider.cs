/*
 * Turns pointer and key input into a share from 0 to 1. Both end in Choose, which clamps, stores
 * and reports the share only if it changed. The groove and the thumb are placed in LateStep from
 * Value, so a Value set from outside shows too, but invokes no operation.
 */
namespace Linxi.Host;

/// <summary>Chooses a share from 0 to 1. Its operation gets the new value.</summary>
public sealed class Slider : Control
{
    const float TrackHeight = 6, KeyStep = 0.05f;

    public float Value;
    public Operation? Change;

    /// <summary>The thumb's.</summary>
    public string Picture = "white";
    public Color TrackColor = Color.Black, FillColor = Color.White;

    public Bar? Groove;

    public override void BuildChildren()
    {
        Groove = this.Part<Bar>("groove");
        (Groove.Size, Groove.TrackColor, Groove.Color) = (Size with { Y = TrackHeight }, TrackColor, FillColor);
        Groove.BuildChildren();
        Face = this.Sprite("face", Picture, new Vector2(Size.Y * 0.7f), Color);
    }

    public override void OnPress(bool isDown)
    {
        base.OnPress(isDown);
        if (isDown) FollowPointer();
    }

    public override void OnDrag(Vector2 delta) => FollowPointer();

    internal override bool Nudge(Vector2 direction)
    {
        Choose(Value + direction.X * KeyStep);
        // A sideways key is used up even at either end; an upward or downward one returns false,
        // so the focus can move on.
        return direction.X != 0;
    }

    protected override void LateStep()
    {
        Groove?.Value = Value;
        Face?.Owner.LocalPosition = new Vector3((Value - 0.5f) * Size.X, 0, 0);
    }

    /// <summary>
    /// With a width of 200, a pointer 50 right of the middle gives 50 / 200 + 0.5 = 0.75.
    /// </summary>
    void FollowPointer() => Choose(WidgetInput.PointerIn(Owner).X / Size.X + 0.5f);

    void Choose(float share)
    {
        share = Math.Clamp(share, 0, 1);
        if (share == Value) return;
        Value = share;
        Change?.Invoke(Owner, Value);
    }
}
