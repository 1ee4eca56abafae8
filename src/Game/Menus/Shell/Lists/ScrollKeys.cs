namespace Linxi.Game;

/// <summary>Scrolls a list that has nothing to focus, by the arrow and page keys.</summary>
static class ScrollKeys
{
    const float Speed = 420;

    /// <returns>Whether a key was for this list.</returns>
    public static bool Read(DraggablePanel scroll)
    {
        int pages = (Input.WentDown(Key.PageDown) ? 1 : 0) - (Input.WentDown(Key.PageUp) ? 1 : 0);
        int lines = (Input.IsDown(Key.Down) ? 1 : 0) - (Input.IsDown(Key.Up) ? 1 : 0);
        if (pages != 0) scroll.Page(pages);
        if (lines != 0) scroll.Momentum = scroll.Momentum with { Y = lines * Speed };
        return pages != 0 || lines > 0 || lines < 0 && scroll.Offset.Y > 0;
    }
}
