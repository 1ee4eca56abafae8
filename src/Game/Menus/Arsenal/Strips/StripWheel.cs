namespace Linxi.Game;

/// <summary>Lets the mouse wheel move a strip over this area, too.</summary>
public sealed class StripWheel : Component, IWidgetListener
{
    public TabStrip strip;

    public void OnScroll(float notches) => strip.Turn(notches > 0 ? -1 : 1);
}
