namespace Linxi.Host;

/// <summary>Shows a text. The object's scale is the font size; the pivot also aligns the lines.</summary>
public sealed class Label : Widget
{
    /// <summary>Markup: [ff0000] starts a colour, [-] ends it, [@name] inserts a sprite of the interface's atlas.</summary>
    public string Text = "";

    /// <summary>A key in the word table, shown in the player's language while there is no text.</summary>
    public string Word = "";

    public Font Font;
    public bool Upper;
    public bool Tags = true;

    /// <summary>Characters that are replaced by sprites, such as "c=coin g=gem".</summary>
    public string Symbols = "";

    /// <summary>The maximum width of a line in units; 0 is no limit.</summary>
    public float Width;
    public int MaxLines;

    /// <summary>Whether a text that is too wide is shrunk instead of wrapped.</summary>
    public bool Shrinks;

    /// <summary>The distance between lines in ems.</summary>
    public float LineSpacing = 1.35f;
    public float Tracking;

    public Color Outline;

    const float DefaultSize = 20;

    readonly TextLayout layout = new();

    [Setting]
    public float Size { get => Owner.LocalScale.Y; set => Resize(new Vector2(value)); }

    public string Shown => Text.Length > 0 || Word.Length == 0 ? Text : Engine.Options.Words(Word);

    public int Lines => Layout.Lines;

    /// <summary>The size of the text as shown, in ems.</summary>
    public Vector2 PrintedSize => new Vector2(Layout.Width, 1 + (layout.Lines - 1) * LineSpacing) * ShrinkFactor;

    public override Rect Rect => AroundPivot(PrintedSize);

    internal float ShrinkFactor => Shrinks && Width > 0 ? Math.Min(1, Width / Size / layout.Width) : 1;

    internal TextLayout Layout
    {
        get
        {
            layout.Arrange(Shown, new TextFormat(Font, Shrinks ? 0 : Width / Size, MaxLines, Tracking, Tags, Upper, Symbols));
            return layout;
        }
    }

    /// <summary>The text as shown, with the line breaks from wrapping.</summary>
    public string Wrapped() => Layout.Wrapped();

    protected override void Created()
    {
        if (Owner.LocalScale == Vector3.One) Size = DefaultSize;
    }

    internal override void Draw(UIRenderer renderer)
    {
        if (Alpha > 0) new TextRenderer(this, renderer).Draw();
    }
}
