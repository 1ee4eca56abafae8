namespace Linxi.Game;

/// <summary>A gift of the month card waits.</summary>
public sealed class MonthCardButton : RedDot
{
    protected override bool IsDue => MonthCardController.canReceiveNumber > 0;
}
