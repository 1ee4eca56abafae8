namespace Linxi.Game;

/// <summary>The dot on the month card while a gift can be taken.</summary>
public sealed class MonthCardButton : RedDot
{
    protected override bool IsDue => MonthCardController.canReceiveNumber > 0;
}
