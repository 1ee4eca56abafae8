namespace Linxi.Host;

/// <summary>Shows a text. Its scale is its font size, and its lines are aligned to the side of its pivot.</summary>
public sealed class Label : Widget
{
    /// <summary>[ff0000] starts a colour, [-] ends it, [@name] is a sprite of the interface's atlas.</summary>
    public string Text = "";

    /// <summary>The key of a word in the player's language, shown while there is no text.</summary>
    public string Word = "";

    public Font Font;
    public bool Upper;
    public bool Tags = true;

    /// <summary>Letters that stand for sprites, such as "c=coin g=gem".</summary>
    public string Symbols = "";

    /// <summary>In units; 0 is no limit.</summary>
    public float Width;
    public int MaxLines;

    /// <summary>Makes a text that is too wide smaller instead of breaking it.</summary>
    public bool Shrinks;

    /// <summary>In font sizes.</summary>
    public float LineSpacing = 1.35f;
    public float Tracking;

    public Color Outline;

    const float DefaultSize = 20;

    readonly TextLayout layout = new();

    [Setting]
    public float Size { get => Owner.LocalScale.Y; set => Resize(new Vector2(value)); }

    public string Shown => Text.Length > 0 || Word.Length == 0 ? Text : Engine.Options.Words(Word);

    public int Lines => Layout.Lines;

    /// <summary>In font sizes.</summary>
    public Vector2 PrintedSize => new Vector2(Layout.Width, 1 + (layout.Lines - 1) * LineSpacing) * Shrinking;

    public override Area Area => AroundPivot(PrintedSize);

    internal float Shrinking => Shrinks && Width > 0 ? Math.Min(1, Width / Size / layout.Width) : 1;

    internal TextLayout Layout
    {
        get
        {
            layout.Arrange(Shown, new TextFormat(Font, Shrinks ? 0 : Width / Size, MaxLines, Tracking, Tags, Upper, Symbols));
            return layout;
        }
    }

    /// <summary>The text as it is shown, with its line breaks written out.</summary>
    public string Wrapped() => Layout.Wrapped();

    protected override void Created()
    {
        if (Owner.LocalScale == Vector3.One) Size = DefaultSize;
    }

    internal override void Draw(Painter painter)
    {
        if (Alpha > 0) new LetterPainter(this, painter).Draw();
    }
}
