/*
 * Fits the line to the label's printed width plus 8 in each late step, and makes it transparent
 * while the text is empty.
 */
namespace Linxi.Game;

/// <summary>Draws a line through its label.</summary>
public sealed class StruckLabel : Component
{
    const float Overhang = 4;

    public Sprite redLine;

    Label Label => field ??= Owner.Require<Label>();

    protected override void LateStep()
    {
        redLine.Size = redLine.Size with { X = Label.PrintedSize.X * Label.Size + 2 * Overhang };
        redLine.Alpha = Label.Text == "" ? 0 : 1;
    }
}
