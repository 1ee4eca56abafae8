namespace Linxi.Host;

/// <summary>A touch area that can have the keyboard focus, and whose face shows its state.</summary>
public abstract class Control : TouchArea, IWidgetListener, IBuildsChildren, IValidatable
{
    const float FadeRate = 20;

    /// <summary>Whether the control is enabled. A disabled one still blocks input for what is beneath.</summary>
    public bool Usable = true;

    /// <summary>Whether the control takes the focus when it appears.</summary>
    public bool Default;

    public Color Color = Color.White;
    public Color PointedColor = Color.White;
    public Color PressedColor = Color.White;
    public Color DisabledColor = new(0.5f, 0.5f, 0.5f, 0.5f);

    /// <summary>The sprite that is tinted with the colour of the current state.</summary>
    public Sprite? Face;

    public bool IsPressed { get; private set; }
    public virtual bool IsLit => Usable && this == (Focus.IsVisible ? Focus.Current : WidgetInput.PointedAt);

    public string? ValidationError =>
        Owner.GetAllBelow<Sprite>().Select(sprite => sprite.ValidationError).FirstOrDefault(error => error != null);

    Color Tint => !Usable ? DisabledColor : IsPressed ? PressedColor : IsLit ? PointedColor : Color;

    public abstract void BuildChildren();

    public virtual void OnPress(bool isDown) => IsPressed = isDown;

    public virtual void OnDrag(Vector2 delta) { }

    public virtual void OnClick() { }

    public virtual void OnSelect(bool isSelected) { }

    /// <summary>Handles an arrow key while the control has the focus. False moves the focus instead.</summary>
    internal virtual bool HandleArrow(Vector2 direction) => false;

    protected override void Enabled()
    {
        Face?.Color = Tint;
        if (Default) Focus.Current = this;
    }

    protected override void Step() => Face?.Color = Color.Lerp(Face.Color, Tint, IsPressed ? 1 : FadeRate * Time.RealDelta);

    protected override void Disabled()
    {
        if (Focus.Current == this) Focus.Current = null;
    }
}
