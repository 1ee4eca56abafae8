namespace Linxi.Game;

/// <summary>Darkens the window except for the target of a hint, and shows its text.</summary>
public sealed class TutorialSpotlight : Component
{
    const float Feather = 24, FrameGap = 6, WindowMargin = 20;
    const float ArrowsHeight = 88, BubbleMargin = 44;

    /// <summary>The clear area, whose border fades to the colour of the veils.</summary>
    public Sprite hole;

    public Sprite above, below, left, right, frame;
    public SceneObject arrows, bubble;
    public Label text;

    /// <summary>Places the hint over its target, which may move, and the veils around it.</summary>
    public void Show(TutorialHint hint)
    {
        Owner.Active = true;
        var window = Rect.Around(Vector2.Zero, UICamera.Size);
        var place = hint.Place.Within(Rect.Around(Vector2.Zero, UICamera.Size - new Vector2(WindowMargin)));
        hint.Owner.LocalPosition = new(place.Center, 0);
        hint.Size = place.Size;

        var clear = Put(hole, OnPixels(Grown(place, Feather)));
        Put(frame, Grown(place, FrameGap));
        Put(above, new(window.Min with { Y = clear.Max.Y }, window.Max));
        Put(below, new(window.Min, window.Max with { Y = clear.Min.Y }));
        Put(left, new(new(window.Min.X, clear.Min.Y), new(clear.Min.X, clear.Max.Y)));
        Put(right, new(new(clear.Max.X, clear.Min.Y), new(window.Max.X, clear.Max.Y)));

        text.Text = WordResources.GetWord(hint.word);
        PutBubble(place, isAbove: place.Center.Y <= 0);
    }

    public void Hide() => Owner.Active = false;

    /// <summary>Places the text on the side with more room, and the arrows between it and the target.</summary>
    void PutBubble(Rect place, bool isAbove)
    {
        float side = isAbove ? 1 : -1, edge = isAbove ? place.Max.Y : place.Min.Y;
        var size = text.PrintedSize * text.Size;
        float reach = Math.Max(0, (UICamera.Width - size.X) / 2 - BubbleMargin);
        bubble.LocalPosition = new(
            Math.Clamp(place.Center.X, -reach, reach), edge + side * (ArrowsHeight + size.Y / 2), 0);
        arrows.LocalPosition = new(place.Center.X, edge + side * ArrowsHeight / 2, 0);
        arrows.LocalEuler = new(0, 0, isAbove ? 0 : 180);
    }

    /// <summary>Rounds to whole pixels, so that no seam opens between the veils.</summary>
    static Rect OnPixels(Rect rect)
    {
        static Vector2 Round(Vector2 units) => UICamera.FromPixels(Vector2.Round(UICamera.ToPixels(units)));
        return new(Round(rect.Min), Round(rect.Max));
    }

    static Rect Grown(Rect rect, float by) => new(rect.Min - new Vector2(by), rect.Max + new Vector2(by));

    static Rect Put(Sprite sprite, Rect rect)
    {
        sprite.Owner.LocalPosition = new(rect.Center, 0);
        sprite.Size = Vector2.Max(rect.Size, Vector2.Zero);
        return rect;
    }
}
