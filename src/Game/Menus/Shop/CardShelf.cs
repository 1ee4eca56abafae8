namespace Linxi.Game;

/// <summary>A row of cards: centred if they fit into the window, or else as wide as the window and scrollable.</summary>
public sealed class CardShelf : Component
{
    const float Margin = 14;

    public RowList list;
    public DraggablePanel scroll;

    /// <summary>The area behind all cards that can be dragged, a little wider than they are.</summary>
    public TouchArea board;

    int count;
    float windowWidth;

    public void Show<TCard>(IReadOnlyCollection<StoreEntry> entries) where TCard : MenuShopItem
    {
        list.Show<TCard, StoreEntry>(entries, static (card, entry) => card.Show(entry));
        if (count == entries.Count) return;
        count = entries.Count;
        Fit();
    }

    /// <summary>Scrolls back to the first card.</summary>
    public void Rewind() => scroll.Momentum = scroll.Offset = Vector2.Zero;

    protected override void LateStep()
    {
        if (windowWidth != UICamera.Width) Fit();
    }

    void Fit()
    {
        windowWidth = UICamera.Width;
        Rewind();
        float cell = list.grid.Cell.X, cards = count * cell, width = cards + 2 * Margin;
        // The margin shrinks before the cards have to be scrolled.
        if (cards <= windowWidth) width = Math.Min(width, windowWidth);
        float view = Math.Min(width, windowWidth);
        scroll.Resize(scroll.Rect.Size with { X = view });
        board.Size = board.Size with { X = width };
        board.Owner.LocalPosition = new((width - view) / 2, 0, 0);
        list.grid.Owner.LocalPosition = new((cell - cards) / 2, 0, 0);
    }
}
