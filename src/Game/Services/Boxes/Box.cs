namespace Linxi.Game;

/// <summary>
/// A message or question shown above every scene. It ends once: by a button, by Escape, or when the opener closes it.
/// </summary>
public sealed class Box
{
    public string Title { get; init; } = "";

    /// <summary>The text, which may change while the box is open, as in a countdown.</summary>
    public string Text { get; set; } = "";

    /// <summary>
    /// Whether the text may contain colour markup. Off by default, since many texts include what players or servers have written.
    /// </summary>
    public bool HasColors { get; init; }

    /// <summary>The amount in question, such as a price.</summary>
    public string Amount { get; init; } = "";
    public string Note { get; init; } = "";

    /// <summary>A sprite that illustrates the message.</summary>
    public string Picture { get; init; } = "";

    /// <summary>The template of a panel inside the box, and the text that it shows, such as a reward string.</summary>
    public string Panel { get; init; } = "";
    public string PanelDetail { get; init; } = "";

    /// <summary>Data for the panel: a price, a number for its text, and parts of a weapon.</summary>
    public Price Price { get; init; }
    public int Count { get; init; }
    public IReadOnlyList<GunPart> Parts { get; init; } = [];

    /// <summary>The sound played when the box appears.</summary>
    public string Sound { get; init; } = "";

    /// <summary>The text in the input field; null for a box without one.</summary>
    public string? Input { get; set; }
    public int InputLimit { get; init; } = 32;

    /// <summary>The captions of the buttons. A button without a caption is hidden.</summary>
    public string Ok { get; init; } = "";
    public string Cancel { get; init; } = "";

    /// <summary>Whether to show an advert below the box, in editions that have them.</summary>
    public bool HasAdvert { get; init; }

    /// <summary>Whether to show a busy indicator.</summary>
    public bool IsBusy { get; init; }

    public Action? Accepted { get; init; }
    public Action? Cancelled { get; init; }

    public bool IsEnded { get; private set; }

    /// <param name="key">
    /// The word key of the title. The text has the same key with "_text", and may use {0} for the detail.
    /// </param>
    /// <param name="retry">Repeats what failed, when the player presses a second button.</param>
    public static void Tell(string key, string detail = "", Action? retry = null) => new Box
    {
        Title = WordResources.GetWord(key),
        Text = WordResources.Format(key + "_text", detail),
        Picture = "icon_warning",
        Ok = WordResources.GetWord(retry == null ? "box_close" : "box_retry"),
        Cancel = retry == null ? "" : WordResources.GetWord("box_close"),
        Accepted = retry,
    }.Show();

    public void Show() => Boxes.Add(this);

    public void Accept() => End(Accepted);

    public void Refuse() => End(Cancelled);

    /// <summary>Answers the box as Escape does: with Cancel, or with the only button there is.</summary>
    public void Leave()
    {
        if (Cancel != "") Refuse();
        else if (Ok != "") Accept();
    }

    /// <summary>Closes the box without an answer.</summary>
    public void Close() => End(null);

    void End(Action? answer)
    {
        if (IsEnded) return;
        IsEnded = true;
        int waiting = Boxes.Open.Count;
        answer?.Invoke();
        Boxes.Advance(waiting);
    }
}
