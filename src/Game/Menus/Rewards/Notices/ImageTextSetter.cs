namespace Linxi.Game;

/// <summary>Shows a picture, which may be missing, with a title and a text below it. All of it scrolls.</summary>
public sealed class ImageTextSetter : Component
{
    const float Gap = 14;
    static readonly Vector2 Frame = new(508, 286);

    public DraggablePanel scroll;
    public Image texture;
    public Label title, label;

    /// <param name="ftext">The picture, which is scaled to fit its frame.</param>
    public void Set(string heading, string text, Texture? ftext)
    {
        texture.Texture = ftext;
        texture.Owner.Active = ftext != null;
        float top = 0;
        if (ftext != null)
        {
            var pixels = new Vector2(ftext.Width, ftext.Height);
            texture.Size = pixels * Math.Min(Frame.X / pixels.X, Frame.Y / pixels.Y);
            top = -texture.Size.Y - Gap;
        }
        // The same text keeps its scroll position.
        if ((title.Text, label.Text) != (heading, text)) scroll.Momentum = scroll.Offset = Vector2.Zero;
        title.Text = heading;
        label.Text = text;
        title.Owner.LocalPosition = title.Owner.LocalPosition with { Y = top };
        label.Owner.LocalPosition = label.Owner.LocalPosition with { Y = top - title.PrintedSize.Y * title.Size - Gap };
    }
}
