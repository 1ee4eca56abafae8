namespace Linxi.Game;

/// <summary>A message or question above every scene. It ends once: by a button, by Escape, or by whoever opened it.</summary>
public sealed class Box
{
    public string Title { get; init; } = "";

    /// <summary>May change while the box is up, such as a countdown.</summary>
    public string Text { get; set; } = "";

    /// <summary>Its text may have colours. Off, for most may name what players or servers have written.</summary>
    public bool HasColors { get; init; }

    /// <summary>What the question is about, such as a price.</summary>
    public string Amount { get; init; } = "";
    public string Note { get; init; } = "";

    /// <summary>A sprite that shows at a glance what it is about.</summary>
    public string Picture { get; init; } = "";

    /// <summary>The template of a panel inside the box, and what it shows: goods, or whatever that panel asks for.</summary>
    public string Panel { get; init; } = "";
    public string PanelDetail { get; init; } = "";

    /// <summary>For that panel: the money that it is about, and the number that its text tells.</summary>
    public Price Price { get; init; }
    public int Count { get; init; }

    /// <summary>Played when it appears.</summary>
    public string Sound { get; init; } = "";

    /// <summary>What the player may edit; null without a text box.</summary>
    public string? Input { get; set; }
    public int InputLimit { get; init; } = 32;

    /// <summary>The captions of the buttons; without one there is no such button.</summary>
    public string Ok { get; init; } = "";
    public string Cancel { get; init; } = "";

    /// <summary>An edition with adverts shows one below it.</summary>
    public bool HasAdvert { get; init; }

    /// <summary>Shows that something is going on.</summary>
    public bool IsBusy { get; init; }

    public Action? Accepted { get; init; }
    public Action? Cancelled { get; init; }

    public bool IsEnded { get; private set; }

    /// <param name="key">The title's word; the text's is the same with "_text" added, and may hold a {0} for the detail.</param>
    /// <param name="retry">What failed, for a second button.</param>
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

    /// <summary>The answer of Escape: a box with one button has one answer.</summary>
    public void Leave()
    {
        if (Cancel != "") Refuse();
        else if (Ok != "") Accept();
    }

    /// <summary>Ends it without an answer.</summary>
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
