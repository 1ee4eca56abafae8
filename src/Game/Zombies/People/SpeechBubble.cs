namespace Linxi.Game;

/// <summary>Fits the background of a person's speech bubble to the text.</summary>
public sealed class SpeechBubble : Component
{
    static readonly Vector2 Padding = new(28, 18);

    public Sprite plate;
    public Label words;

    protected override void Enabled() => plate.Size = words.PrintedSize * words.Size + Padding;
}
