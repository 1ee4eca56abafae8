namespace Linxi.Game;

/// <summary>Keeps a plate as large as the text on it.</summary>
public sealed class ResizeToUILabel : Component
{
    public Label label;
    public float offsetX, offsetY;

    protected override void LateStep() =>
        Owner.LocalScale = new(label.PrintedSize * label.Size + new Vector2(offsetX, offsetY), 1);
}
