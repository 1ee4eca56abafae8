/*
 * Builds its child sprites and label from its settings, skipping those left empty, and turns
 * presses and clicks into operations. Control tints the face; the label's alpha is set here in
 * each step.
 */
namespace Linxi.Host;

/// <summary>Calls an operation. It makes the children "face", "frame", "icon" and "label" for what it is given to show.</summary>
public sealed class Button : Control
{
    const float Padding = 12, IconShare = 0.6f, DisabledInk = 0.55f;

    public Operation? Click, Press, Release;

    public string Picture = "", Frame = "", Icon = "", Text = "", Word = "";
    public float TextSize = 24;
    public Color Ink = Color.White;
    public Color FrameColor = Color.White;

    public Label? Label;

    public event Action? Clicked;

    public override void BuildChildren()
    {
        if (Picture != "") Face = this.Sprite("face", Picture, Size, Color);
        if (Frame != "") this.Sprite("frame", Frame, Size, FrameColor);

        bool hasCaption = Text != "" || Word != "";
        float iconRoom = Icon != "" && hasCaption ? Size.Y : 0;
        // Beside a caption the icon is centred in a square at the left end: for a size of 200 by
        // 50 it moves by (50 - 200) / 2 = -75. The label gives up 50 on both sides to stay
        // centred, leaving 100.
        if (Icon != "") this.Sprite("icon", Icon, new Vector2(Size.Y * IconShare), Ink, hasCaption ? (iconRoom - Size.X) / 2 : 0);
        if (!hasCaption) return;

        Label = this.Part<Label>("label");
        (Label.Text, Label.Word, Label.Size, Label.Color) = (Text, Word, TextSize, Ink);
        (Label.Font, Label.Upper, Label.Tracking) = (Font.Caption, true, 0.06f);
        (Label.Width, Label.Shrinks) = (Size.X - 2 * Math.Max(Padding, iconRoom), true);
    }

    public override void OnPress(bool isDown)
    {
        // Comes first, so that the operations already find IsPressed updated.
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
        Label?.Alpha = Ink.A * (Usable ? 1 : DisabledInk);
    }
}
