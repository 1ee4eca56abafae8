namespace Linxi.Game;

/// <summary>One cell of a reel, which lies on a drum. At speed copies of its face smear it.</summary>
public sealed class SlotCell : Component
{
    public const float Height = 110;
    const float DrumRadius = 105;
    const float LeastSmear = 4, SmearedAlpha = 0.36f;

    /// <summary>All but the first are only there to smear.</summary>
    public List<SlotFace> faces = [];

    public SlotDataItem Item { get; private set; } = new();

    public void Show(SlotDataItem item)
    {
        Item = item;
        foreach (var face in faces) face.Show(item);
    }

    /// <param name="height">Above the pay line, along the drum.</param>
    public void Place(float height)
    {
        float top = OnDrum(height + Height / 2), bottom = OnDrum(height - Height / 2);
        Owner.LocalPosition = new(0, (top + bottom) / 2, 0);
        Owner.LocalScale = new(1, Math.Max(top - bottom, 0.1f) / Height, 1);
    }

    /// <param name="length">What it moves while one looks.</param>
    public void Smear(float length)
    {
        bool isSmeared = Math.Abs(length) > LeastSmear;
        for (int i = 0; i < faces.Count; i++)
        {
            faces[i].panel.Alpha = isSmeared ? SmearedAlpha : 1;
            faces[i].Owner.Active = isSmeared || i == 0;
            faces[i].Owner.LocalPosition = new(0, isSmeared ? length * (i / (faces.Count - 1f) - 0.5f) : 0, 0);
        }
    }

    public void Flash()
    {
        if (Item.IsFactor) faces[0].Flash();
    }

    /// <summary>Shows what the factors on the other reels make of it.</summary>
    public void Multiply(int factor)
    {
        if (!Item.IsFactor) faces[0].Multiply(Item, factor);
    }

    static float OnDrum(float arc) => DrumRadius * MathF.Sin(Math.Clamp(arc / DrumRadius, -MathF.PI / 2, MathF.PI / 2));
}
