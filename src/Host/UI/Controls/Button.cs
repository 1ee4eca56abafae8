/*
 * Builds its parts from the fields that are filled in, so a part whose image or text is empty is
 * not created. Fields set after BuildChildren don't reach the parts. Input calls then run the
 * operations, with the button's object as both arguments.
 */
namespace Linxi.Host;

/// <summary>Invokes an operation. Creates the children "face", "frame", "icon" and "label" as needed.</summary>
public sealed class Button : Control
{
    const float Padding = 12, IconScale = 0.6f, DisabledAlpha = 0.55f;

    public Operation? Click, Press, Release;

    public string Image = "", Frame = "", Icon = "", Text = "", Word = "";
    public float TextSize = 24;
    public Color Ink = Color.White;
    public Color FrameColor = Color.White;

    public Label? Label;

    public event Action? Clicked;

    public override void BuildChildren()
    {
        if (Image != "") Face = this.Sprite("face", Image, Size, Color);
        if (Frame != "") this.Sprite("frame", Frame, Size, FrameColor);

        bool hasCaption = Text != "" || Word != "";
        // With a caption the icon gets a square at the left end: for a size of 200 by 50, its
        // centre is at (50 - 200) / 2 = -75. Alone, it is centred.
        float iconWidth = Icon != "" && hasCaption ? Size.Y : 0;
        float iconX = hasCaption ? (iconWidth - Size.X) / 2 : 0;
        if (Icon != "") this.Sprite("icon", Icon, new Vector2(Size.Y * IconScale), Ink, iconX);
        if (!hasCaption) return;

        Label = this.Part<Label>("label");
        Label.Text = Text;
        Label.Word = Word;
        Label.Size = TextSize;
        Label.Color = Ink;
        Label.Font = Font.Caption;
        Label.Upper = true;
        Label.Tracking = 0.06f;
        // The label stays centred, so the icon's width is left free on both sides: 200 - 2 * 50 =
        // 100.
        Label.Width = Size.X - 2 * Math.Max(Padding, iconWidth);
        Label.Shrinks = true;
    }

    public override void OnPress(bool isDown)
    {
        base.OnPress(isDown);
        (isDown ? Press : Release)?.Invoke(Owner, Owner);
    }

    public override void OnClick()
    {
        Click?.Invoke(Owner, Owner);
        Clicked?.Invoke();
    }

    protected override void Step()
    {
        base.Step();
        // The base tints only Face, so the label is dimmed here.
        Label?.Alpha = Ink.A * (Usable ? 1 : DisabledAlpha);
    }
}
