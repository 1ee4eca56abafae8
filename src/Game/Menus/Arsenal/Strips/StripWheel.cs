namespace Linxi.Game;

/// <summary>Lets the wheel move a strip also over this area.</summary>
public sealed class StripWheel : Component, IWidgetListener
{
    public TabStrip strip;

    public void OnScroll(float notches) => strip.Turn(notches > 0 ? -1 : 1);
}
