/*
 * Edits a string at a caret with the input events that arrive while the box has the focus. Step
 * passes committed text to Insert and keys to Edit, and both change the text through Replace,
 * which also moves the caret and invokes Change. A composition, the input method's unfinished
 * text, is kept apart from Text and only displayed at the caret. LateStep derives the label, the
 * scrolling and the caret's place from this state.
 */
using System.Text;

namespace Linxi.Host;

/// <summary>A single-line text field, with clipboard and input method (IME) support.</summary>
public sealed class TextBox : Control
{
    const float Padding = 12, BlinkSeconds = 0.5f;

    public string Text = "";

    /// <summary>The maximum length in characters.</summary>
    public int Limit = 32;

    /// <summary>The operations that get the text: after each change, and when Enter submits it.</summary>
    public Operation? Change, Submit;

    public string Image = "white";
    public float TextSize = 20;
    public Color Ink = Color.White;

    public Label? Label;
    public Sprite? Caret;

    string composition = "";

    // The game may shorten the text at any time, even in response to a key.
    int CaretIndex { get => Math.Min(field, Text.Length); set; }

    public override bool IsLit => base.IsLit || IsTyping;

    bool IsTyping => Focus.Current == this;

    public override void BuildChildren()
    {
        Face = this.Sprite("face", Image, Size, Color);
        var window = this.Part<Panel>("window");
        window.Clip = new Vector4(0, 0, Size.X - Padding, Size.Y);
        // Label and caret are children of the clipping panel, so text that scrolls out of the box
        // is cut off.
        Label = window.Part<Label>("label", Padding - Size.X / 2);
        Label.Size = TextSize;
        Label.Color = Ink;
        Label.Pivot = Side.Left;
        Label.Tags = false;
        Caret = window.Sprite("caret", "white", new Vector2(2, TextSize * 1.1f), Ink);
    }

    public override void OnSelect(bool isSelected)
    {
        Input.WantsText = isSelected;
        CaretIndex = Text.Length;
        composition = "";
    }

    public override void OnPress(bool isDown)
    {
        base.OnPress(isDown);

        // A double click on what opens the box presses it before its text has been laid out.
        if (isDown && Label != null && Label.Text == Text && composition == "")
            CaretIndex = Label.Layout.IndexAt(WidgetInput.PointerIn(Label.Owner).X);
    }

    /// <summary>
    /// Edit handles the horizontal arrows as keys, so they must not move the focus. During a
    /// composition no arrow may, as losing the focus would discard it.
    /// </summary>
    internal override bool HandleArrow(Vector2 direction) => direction.X != 0 || composition != "";

    protected override void Step()
    {
        base.Step();
        if (!IsTyping) return;
        foreach (var input in Input.Events)
        {
            // Committed text ends the composition. While one is open, keys are ignored here, so
            // Backspace doesn't delete from Text and Enter doesn't submit.
            if (input.Kind == InputKind.Text) Insert(input.Text);
            else if (input.Kind == InputKind.Composition) composition = input.Text;
            else if (input.Kind == InputKind.Down && composition == "") Edit(input.Key);
        }
    }

    protected override void LateStep()
    {
        if (Label == null || Caret == null) return;
        Label.Text = composition == "" ? Text : Text.Insert(CaretIndex, composition);
        Caret.On = IsTyping && Time.Real % (2 * BlinkSeconds) < BlinkSeconds;

        // A text that is longer than the box scrolls with the caret.
        float caretX = IsTyping ? Label.Layout.CaretPosition(CaretIndex + composition.Length) * TextSize : 0;
        // The text moves left just enough to keep the caret inside the padding. With a width of
        // 200, a caret at 100 leaves the text at 12 - 100 = -88; one at 276 moves it by 100 to
        // -188, so the caret appears at 88, which is 12 from the right edge.
        float textX = Padding - Size.X / 2 - Math.Max(0, caretX - Size.X + 2 * Padding);
        Label.Owner.LocalPosition = new Vector3(textX, 0, 0);
        Caret.Owner.LocalPosition = new Vector3(textX + caretX, 0, 0);
        if (IsTyping) Input.Caret = new Rect(ToPixels(textX + caretX, -Size.Y / 2), ToPixels(textX + caretX, Size.Y / 2));
    }

    Vector2 ToPixels(float x, float y) =>
        UICamera.ToPixels(Owner.GetAbove<Canvas>()!.Owner.ToLocal(Owner.ToWorld(new Vector3(x, y, 0))).AsVector2());

    void Insert(string typed)
    {
        composition = "";
        // The limit counts whole Unicode characters, while CaretIndex counts UTF-16 units. A text
        // already over the limit leaves a capacity of 0.
        int capacity = Math.Max(0, Limit - Text.EnumerateRunes().Count());
        var characters = typed.EnumerateRunes().Where(character => !Rune.IsControl(character)).Take(capacity);
        Replace(CaretIndex, CaretIndex, string.Concat(characters));
    }

    void Edit(Key key)
    {
        // Steps are whole characters: 2 units for a surrogate pair, such as most emoji. At either
        // end of the text the length is 0, so the caret stays and Replace returns early.
        Rune.DecodeLastFromUtf16(Text.AsSpan(0, CaretIndex), out _, out int before);
        Rune.DecodeFromUtf16(Text.AsSpan(CaretIndex), out _, out int after);
        switch (key)
        {
            case Key.Backspace: Replace(CaretIndex - before, CaretIndex, ""); break;
            case Key.Delete: Replace(CaretIndex, CaretIndex + after, ""); break;
            case Key.Left: CaretIndex -= before; break;
            case Key.Right: CaretIndex += after; break;
            case Key.Home: CaretIndex = 0; break;
            case Key.End: CaretIndex = Text.Length; break;
            case Key.Enter: Submit?.Invoke(Owner, Text); break;
        }
    }

    void Replace(int from, int to, string with)
    {
        if (from == to && with == "") return;
        Text = Text[..from] + with + Text[to..];
        CaretIndex = from + with.Length;
        // Invoked last, so the handler sees the finished text and may assign another.
        Change?.Invoke(Owner, Text);
    }
}
