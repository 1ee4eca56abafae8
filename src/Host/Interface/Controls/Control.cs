namespace Linxi.Host;

/// <summary>A touch area that the keyboard reaches too, and whose face shows what is being done to it.</summary>
public abstract class Control : TouchArea, IWidgetListener, IBuildsChildren, IChecksItself
{
    const float FadeRate = 20;

    /// <summary>Unusable, it still covers what lies beneath, but passes nothing on.</summary>
    public bool Usable = true;

    /// <summary>Takes the focus when it appears, so that Enter means it.</summary>
    public bool Default;

    public Color Color = Color.White;
    public Color PointedColor = Color.White;
    public Color PressedColor = Color.White;
    public Color DisabledColor = new(0.5f, 0.5f, 0.5f, 0.5f);

    /// <summary>The sprite that takes these colours.</summary>
    public Sprite? Face;

    public bool IsPressed { get; private set; }
    public virtual bool IsLit => Usable && this == (Focus.Shows ? Focus.Current : WidgetInput.PointedAt);

    public string? Mistake => Owner.GetAllBelow<Sprite>().Select(part => part.Mistake).FirstOrDefault(found => found != null);

    Color Tint => !Usable ? DisabledColor : IsPressed ? PressedColor : IsLit ? PointedColor : Color;

    public abstract void BuildChildren();

    public virtual void OnPress(bool isDown) => IsPressed = isDown;

    public virtual void OnDrag(Vector2 delta) { }

    public virtual void OnClick() { }

    public virtual void OnSelect(bool isSelected) { }

    /// <summary>An arrow key while it has the focus. False lets the focus move on.</summary>
    internal virtual bool Nudge(Vector2 direction) => false;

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
