namespace Linxi.Game;

/// <summary>One cell of a reel, bent round its drum. At speed, copies of its face make a motion blur.</summary>
public sealed class SlotCell : Component
{
    public const float Height = 110;
    const float DrumRadius = 105;
    const float LeastSmear = 4, SmearedAlpha = 0.36f;

    /// <summary>The face of the cell, followed by the copies for the motion blur.</summary>
    public List<SlotFace> faces = [];

    public SlotDataItem Item { get; private set; } = new();

    public void Show(SlotDataItem item)
    {
        Item = item;
        foreach (var face in faces) face.Show(item);
    }

    /// <param name="height">The height above the pay line, along the drum.</param>
    public void Place(float height)
    {
        float top = OnDrum(height + Height / 2), bottom = OnDrum(height - Height / 2);
        Owner.LocalPosition = new(0, (top + bottom) / 2, 0);
        Owner.LocalScale = new(1, Math.Max(top - bottom, 0.1f) / Height, 1);
    }

    /// <param name="length">The distance that the cell moves while the shutter is open.</param>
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

    /// <summary>Shows the goods multiplied by the factors on the other reels.</summary>
    public void Multiply(int factor)
    {
        if (!Item.IsFactor) faces[0].Multiply(Item, factor);
    }

    static float OnDrum(float arc) => DrumRadius * MathF.Sin(Math.Clamp(arc / DrumRadius, -MathF.PI / 2, MathF.PI / 2));
}
