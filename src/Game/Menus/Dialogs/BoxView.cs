namespace Linxi.Game;

/// <summary>Shows one <see cref="Box"/> after the other, above every scene. The game is paused meanwhile.</summary>
public sealed class BoxView : Component
{
    const float Padding = 32, Gap = 20, RuleGap = 14, LongestText = 300, ScrollSpeed = 400;
    const float Width = 496, MedalSize = 96;

    public SceneObject screen, window, medal, title, body, content, input, spinner, buttons;
    public TweenUIPanel panelTweener;
    public Sprite back;
    public Label titleLabel, textLabel, amountLabel, noteLabel;
    public DraggablePanel scroll;
    public Sprite rule, thumb, picture;
    public TextBox inputBox;
    public Button okButton, cancelButton;

    Box? box;
    BoxPanel? panel;
    TimeHold? hold;
    Control? previousFocus;
    float shownText, hiddenText;
    Color iconColor;

    public static BoxView? INSTANCE { get => field.Alive(); private set; }

    // The second half of a double click, or the Enter that opened the box, must not answer it.
    public bool TakesClicks => box != null && panelTweener.tweenFactor >= 1;

    public void OkClick()
    {
        if (!TakesClicks) return;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button1");
        if (panel == null || panel.MayAccept()) Accept();
    }

    public void Accept() => box?.Accept();

    public void CancelClick()
    {
        if (!TakesClicks) return;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/back");
        box?.Refuse();
    }

    public void BackClick()
    {
        if (TakesClicks) box?.Leave();
    }

    public void InputChange(string text) => box?.Input = text;

    protected override void Created()
    {
        INSTANCE = this;
        iconColor = picture.Color;
        Boxes.Added += ShowNext;
    }

    protected override void Step()
    {
        if (box is { IsEnded: false })
        {
            ReadKeys();
            if (textLabel.Text != box.Text) ChangeText(box.Text);
        }
        else if (box == null) ShowNext();
        else if (panelTweener.direction == UITweener.Direction.Forward) Hide();
    }

    protected override void Destroyed() => Boxes.Added -= ShowNext;

    // Boxes that open while the menu starts wait until the menu can be seen.
    void ShowNext()
    {
        bool isMenuCovered = Menu.INSTANCE != null && LoadingScreen.BeforeMenu != null;
        if (box == null && !isMenuCovered && Boxes.Open is [var next, ..]) Show(next);
    }

    void Show(Box next)
    {
        box = next;
        hold = Time.Hold(0);
        previousFocus = Focus.Current;
        Focus.Current = null;
        if (next.Sound != "") AudioManager.INSTANCE.PlayIgnoreTimeScale(next.Sound);
        Fill(next);
        screen.Active = true;
        panel?.Open(next);
        panelTweener.onFinished = _ => ShowEnd();
        panelTweener.Replay();
        Arrange();
        MenuPopup.Pop(window);
    }

    void ShowEnd()
    {
        if (box is { HasAdvert: true }) AdController.ShowBanner();
    }

    // A click beside a text box takes its focus, and a scene that opens beneath focuses a control of its own.
    void TakeFocus()
    {
        previousFocus = Focus.Current ?? previousFocus;
        Focus.Current = input.Active ? inputBox : okButton.IsRunning ? okButton : null;
    }

    void Hide()
    {
        panelTweener.onFinished = _ => HideEnd();
        panelTweener.Play(false);
    }

    void HideEnd()
    {
        if (box is { HasAdvert: true }) AdController.HideBanner();
        screen.Active = false;
        panel?.Owner.Destroy();
        panel = null;
        hold?.Release();
        Focus.Current = previousFocus.Alive() is { IsRunning: true } ? previousFocus : null;
        Boxes.Open.Remove(box!);
        box = null;
        ShowNext();
    }

    void Fill(Box next)
    {
        titleLabel.Text = next.Title;
        textLabel.Tags = next.HasColors;
        textLabel.Text = next.Text;
        amountLabel.Text = next.Amount;
        noteLabel.Text = next.Note;
        inputBox.Text = next.Input ?? "";
        inputBox.Limit = next.InputLimit;
        okButton.Label!.Text = next.Ok;
        cancelButton.Label!.Text = next.Cancel;
        picture.Image = next.Picture;
        picture.Color = next.Picture.StartsWith("icon_") ? iconColor : Color.White;
        panel = next.Panel == "" ? null : Assets.Get<Template>(next.Panel)?.Copy(content).Get<BoxPanel>();

        medal.Active = next.Picture != "" && panel == null;
        title.Active = next.Title != "";
        body.Active = next.Text != "";
        amountLabel.Owner.Active = next.Amount != "" && panel is not { ShowsAmount: true };
        noteLabel.Owner.Active = next.Note != "";
        content.Active = panel != null;
        input.Active = next.Input != null;
        spinner.Active = next.IsBusy;
        okButton.Owner.Active = next.Ok != "";
        cancelButton.Owner.Active = next.Cancel != "";
        buttons.Active = next.Ok + next.Cancel != "";
        okButton.Default = next.Input == null;
        okButton.Usable = true;
    }

    void ChangeText(string text)
    {
        textLabel.Text = text;
        body.Active = text != "";
        Arrange();
    }

    /// <summary>Stacks the visible parts and fits the plate to them. The picture stands beside title and text.</summary>
    void Arrange()
    {
        float indent = medal.Active ? MedalSize + Gap : 0;
        textLabel.Width = titleLabel.Width = Width - indent;
        shownText = Math.Min(HeightOf(textLabel), LongestText);
        hiddenText = HeightOf(textLabel) - shownText;
        scroll.Offset = Vector2.Zero;
        scroll.Owner.Get<Panel>()!.Clip = new(textLabel.Width / 2, -shownText / 2, textLabel.Width + 2 * Gap, shownText + Gap);
        rule.Owner.LocalPosition = new(0, -HeightOf(titleLabel) - RuleGap, 0);
        thumb.Owner.LocalPosition = new(textLabel.Width + Gap / 2, 0, 0);

        (SceneObject Part, float Height)[] beside =
            [(title, HeightOf(titleLabel) + RuleGap), (body, shownText), (amountLabel.Owner, HeightOf(amountLabel))];
        (SceneObject Part, float Height)[] below =
        [
            (content, panel?.height ?? 0), (input, inputBox.Size.Y), (spinner, 56), (noteLabel.Owner, HeightOf(noteLabel)),
            (buttons, okButton.Size.Y),
        ];
        float height = -Stack(0) - Gap + 2 * Padding;
        back.Size = back.Size with { Y = height };
        Stack(height / 2 - Padding);

        float Stack(float top)
        {
            medal.LocalPosition = medal.LocalPosition with { Y = top - MedalSize / 2 };
            float next = Place(beside, top, indent - Width / 2);
            if (medal.Active) next = Math.Min(next, top - MedalSize - Gap);
            return Place(below, next, null);
        }
    }

    static float Place((SceneObject Part, float Height)[] parts, float top, float? left)
    {
        foreach (var (part, height) in parts.Where(part => part.Part.Active))
        {
            part.LocalPosition = new(left ?? part.LocalPosition.X, top, 0);
            top -= height + Gap;
        }
        return top;
    }

    static float HeightOf(Label label) => label.PrintedSize.Y * label.Size;

    void ReadKeys()
    {
        // In a text box, Escape only removes the focus.
        if (Focus.Current == null && Input.WentDown(Key.Escape)) BackClick();
        else if (Focus.Current?.Owner.GetAbove<UICamera>()?.Owner != screen) TakeFocus();

        thumb.Owner.Active = hiddenText > 0;
        if (hiddenText <= 0) return;
        float direction = (Input.IsDown(Key.Down) ? 1 : 0) - (Input.IsDown(Key.Up) ? 1 : 0);
        if (direction != 0) scroll.Momentum = new(0, direction * ScrollSpeed);
        float height = shownText * shownText / (shownText + hiddenText);
        float scrolled = Math.Clamp(scroll.Offset.Y / hiddenText, 0, 1);
        thumb.Size = thumb.Size with { Y = height };
        thumb.Owner.LocalPosition = thumb.Owner.LocalPosition with { Y = -scrolled * (shownText - height) };
    }
}
